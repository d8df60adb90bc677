import type { SagaIterator } from 'redux-saga';

/** Keeps the rider's settings in step with the server. */
export function* watchSettingsSaga(): SagaIterator {}
