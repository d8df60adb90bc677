import type { SagaIterator } from 'redux-saga';
import { call, delay } from 'redux-saga/effects';
import { RequestFailure } from '@/api/http';

const ATTEMPTS = 5;
const PAUSE_MS = 2_000;

/**
 * Asks the server up to five times, with pauses in between. An answer that what was asked for is gone (410) holds at
 * once. Called with `yield*`, it gives the operation's result.
 */
export function* retrySaga<Arguments extends unknown[], Result>(
  operation: (...args: Arguments) => Promise<Result>,
  ...args: Arguments
): SagaIterator<Result> {
  for (let attempt = 1; ; attempt++) {
    try {
      return yield call(operation, ...args);
    } catch (error) {
      if (isGone(error) || attempt === ATTEMPTS) throw error;
    }
    yield delay(PAUSE_MS);
  }
}

/** Whether the server says that something was there and will not come back. */
export const isGone = (error: unknown): boolean =>
  error instanceof RequestFailure && error.response?.status === 410;
