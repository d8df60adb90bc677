import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { useBackOnline } from './useBackOnline';

interface Question<Answer> {
  /** Whoever asks again says so by another text. */
  readonly key: string;
  readonly delay?: number;
  /** What gives nothing leaves the last answer. */
  readonly ask: () => Promise<Answer | undefined>;
  /** Gives what stands for an answer then, if anything does. */
  readonly onFailure: (error: Error) => Answer | undefined;
}

/**
 * Asks `delay` milliseconds after the question changed, and gives the last answer there was. What comes in for an older
 * question is dropped. With a new connection it asks again what has failed.
 */
export function useAnswer<Answer>({ key, delay = 0, ask, onFailure }: Question<Answer>, first: Answer) {
  const [answer, setAnswer] = useState(first);
  const [loading, setLoading] = useState(false);

  const hasFailed = useRef(false);
  const [turn, askAgain] = useReducer((before: number) => before + 1, 0);
  useBackOnline(() => {
    if (hasFailed.current) askAgain();
  });

  const start = useEffectEvent(() => {
    setLoading(true);
    hasFailed.current = false;
    const answering = ask().catch((error) => {
      hasFailed.current = true;
      return onFailure(error);
    });
    return takeAnswer(answering, (answered) => {
      if (answered !== undefined) setAnswer(answered);
      setLoading(false);
    });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: they stand for the question
  useEffect(() => {
    let forget = () => {};
    const timer = setTimeout(() => {
      forget = start();
    }, delay);
    return () => {
      clearTimeout(timer);
      forget();
    };
  }, [key, turn]);

  return { loading, answer };
}
