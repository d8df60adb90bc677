import { waitBeforeRetry } from '@/api/waitBeforeRetry';
import { logger } from '@/core/logger';
import { withRetries } from '@/platform/withRetries';

/**
 * For requests in effects: passes on the result unless the returned function was called before. Return that function
 * from the effect, so that results are ignored after a dependency has changed or the screen was closed. Errors are
 * always logged.
 */
export function cancellableRequest<Answer>(
  answer: Promise<Answer>,
  take: (answer: Answer) => void,
  fail?: (error: unknown) => void,
): () => void {
  let isWanted = true;
  answer.then(
    (value) => {
      if (isWanted) take(value);
    },
    (error: unknown) => {
      logger.error(error);
      if (isWanted) fail?.(error);
    },
  );
  return () => {
    isWanted = false;
  };
}

/**
 * The same with retries, for data that the application can't do without. Retries with a growing delay, and at once when
 * the connection is back. `onFailure` gets each error, and a function that retries immediately.
 */
export function cancellableRequestWithRetry<Result>(
  request: () => Promise<Result>,
  onResult: (result: Result) => void,
  onFailure?: (error: unknown, retryNow: () => void) => void,
): () => void {
  let isWanted = true;
  const result = withRetries(request, async (error, retries) => {
    logger.error(error);
    if (isWanted) await waitBeforeRetry(retries, (retryNow) => onFailure?.(error, retryNow));
    if (!isWanted) throw error;
  });
  result.then(
    (value) => {
      if (isWanted) onResult(value);
    },
    () => {}, // Cancelled, and logged already.
  );
  return () => {
    isWanted = false;
  };
}
