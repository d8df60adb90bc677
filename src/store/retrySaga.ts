import type { SagaIterator } from 'redux-saga';
import { call, delay } from 'redux-saga/effects';
import { RequestFailure } from '@/api/http';

const ATTEMPTS = 5;
const PAUSE_MS = 2_000;

/**
 * Tries an operation up to five times, with pauses in between. Status 410 (gone) is final and not retried. Called with
 * `yield*`, it returns the operation's result. Sagas need it in place of `withRetries`, which would continue after the
 * worker was cancelled, and overwrite what a newer request has saved.
 */
export function* retrySaga<Arguments extends unknown[], Result>(
  operation: (...args: Arguments) => Promise<Result>,
  ...args: Arguments
): SagaIterator<Result> {
  for (let attempt = 1; ; attempt++) {
    try {
      return yield call(operation, ...args);
    } catch (error) {
      if (isDeletedForGood(error) || attempt === ATTEMPTS) throw error;
    }
    yield delay(PAUSE_MS);
  }
}

/** Whether the server responded with status 410: the record was deleted for good. */
export const isDeletedForGood = (error: unknown): boolean =>
  error instanceof RequestFailure && error.response?.status === 410;
