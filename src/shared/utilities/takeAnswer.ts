import { restBeforeRetry } from '@/api/restBeforeRetry';
import { logger } from '@/core/logger';

/**
 * For an effect that asks for something: hands its answer over, unless what this returns was called before. So an effect
 * that returns it hears nothing of an older question, nor after its screen was closed. Every failure is logged.
 */
export function takeAnswer<Answer>(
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
 * The same for an answer that the application can't do without: asks again after each failure, at once when the connection
 * is back. `fail` hears of each failure, and gets what asks again at once.
 */
export function takeAnswerWithRetry<Answer>(
  ask: () => Promise<Answer>,
  take: (answer: Answer) => void,
  fail?: (error: unknown, askNow: () => void) => void,
): () => void {
  let stop = () => {};
  const start = (tries: number) => {
    stop = takeAnswer(ask(), take, (error) => {
      const rest = restBeforeRetry(tries, (end) => fail?.(error, end));
      stop = takeAnswer(rest, () => start(tries + 1));
    });
  };
  start(0);
  return () => stop();
}
