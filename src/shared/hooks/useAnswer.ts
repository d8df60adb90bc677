import { useEffect, useEffectEvent, useState } from 'react';
import { takeAnswer } from '@/shared/utilities/takeAnswer';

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
 * question is dropped.
 */
export function useAnswer<Answer>({ key, delay = 0, ask, onFailure }: Question<Answer>, first: Answer) {
  const [answer, setAnswer] = useState(first);
  const [loading, setLoading] = useState(false);

  const start = useEffectEvent(() => {
    setLoading(true);
    return takeAnswer(ask().catch(onFailure), (answered) => {
      if (answered !== undefined) setAnswer(answered);
      setLoading(false);
    });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the question
  useEffect(() => {
    let forget = () => {};
    const timer = setTimeout(() => {
      forget = start();
    }, delay);
    return () => {
      clearTimeout(timer);
      forget();
    };
  }, [key]);

  return { loading, answer };
}
