import { waitBeforeRetry } from '@/api/waitBeforeRetry';
import { logger } from '@/core/logger';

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
 * the connection is back. `fail` gets each error, and a function that retries immediately.
 */
export function cancellableRequestWithRetry<Answer>(
  ask: () => Promise<Answer>,
  take: (answer: Answer) => void,
  fail?: (error: unknown, askNow: () => void) => void,
): () => void {
  let stop = () => {};
  const start = (tries: number) => {
    stop = cancellableRequest(ask(), take, (error) => {
      const rest = waitBeforeRetry(tries, (end) => fail?.(error, end));
      stop = cancellableRequest(rest, () => start(tries + 1));
    });
  };
  start(0);
  return () => stop();
}
