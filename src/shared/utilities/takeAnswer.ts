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
