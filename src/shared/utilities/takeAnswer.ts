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

const FIRST_PAUSE_MS = 10_000;

/**
 * The same for an answer that the application can't do without: asks again after each failure, and waits twice as long
 * each time, since a phone may be without a connection for hours.
 */
export function insistOnAnswer<Answer>(
  ask: () => Promise<Answer>,
  take: (answer: Answer) => void,
): () => void {
  let stop = () => {};
  const start = (pause: number) => {
    stop = takeAnswer(ask(), take, () => {
      const timer = setTimeout(() => start(2 * pause), pause);
      stop = () => clearTimeout(timer);
    });
  };
  start(FIRST_PAUSE_MS);
  return () => stop();
}
