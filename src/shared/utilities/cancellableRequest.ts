import { waitBeforeRetry } from '@/api/waitBeforeRetry';
import { logger } from '@/core/logger';
import { withRetries } from '@/platform/withRetries';

/**
 * For requests in effects: passes on the result unless the returned function was called before. Return that function
 * from the effect, so that results are ignored after a dependency has changed or the screen was closed. Errors are
 * always logged, with `tag` if there is one.
 */
export function cancellableRequest<Result>(
  request: Promise<Result>,
  onResult: (result: Result) => void,
  onError?: (error: unknown) => void,
  tag?: string,
): () => void {
  let isCancelled = false;
  request.then(
    (result) => {
      if (!isCancelled) onResult(result);
    },
    (error: unknown) => {
      logger.tag(tag).error(error);
      if (!isCancelled) onError?.(error);
    },
  );
  return () => {
    isCancelled = true;
  };
}

/**
 * The same with retries, for data that the application can't do without. Retries with a growing delay, and at once when
 * the connection is back. `onError` gets each error, and a function that retries immediately.
 */
export function cancellableRequestWithRetry<Result>(
  request: () => Promise<Result>,
  onResult: (result: Result) => void,
  onError?: (error: unknown, retryNow: () => void) => void,
): () => void {
  let isCancelled = false;
  const retried = withRetries(request, async (error, retries) => {
    logger.error(error);
    if (!isCancelled) await waitBeforeRetry(retries, (retryNow) => onError?.(error, retryNow));
    if (isCancelled) throw error;
  });
  retried.then(
    (result) => {
      if (!isCancelled) onResult(result);
    },
    () => {}, // Cancelled, and logged already.
  );
  return () => {
    isCancelled = true;
  };
}
