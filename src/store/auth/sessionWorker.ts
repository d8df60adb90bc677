import type { SagaIterator } from 'redux-saga';
import type { Persistor } from '@/store/persistence/persistor';

export interface SessionWorkerNeeds {
  readonly persistor: Persistor;
  /** The workers of the features: started at the first sign-in, they run as long as the application. */
  readonly featureWorkers: readonly (() => SagaIterator)[];
}

export function* watchAuthRequest(_needs: SessionWorkerNeeds): SagaIterator {}
