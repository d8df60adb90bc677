import { useEffect, useEffectEvent, useState } from 'react';

interface Question<Answer> {
  /** Whoever asks again says so by another text. */
  readonly key: string;
  readonly delay?: number;
  readonly ask: () => Promise<Answer>;
  readonly onFailure: (error: Error) => void;
}

/**
 * Asks `delay` milliseconds after the question changed, and gives the last answer there was. What comes in for an older
 * question is dropped.
 */
export function useAnswer<Answer>({ key, delay = 0, ask, onFailure }: Question<Answer>, first: Answer) {
  const [answer, setAnswer] = useState(first);
  const [loading, setLoading] = useState(false);

  const start = useEffectEvent(async (isWanted: () => boolean) => {
    setLoading(true);
    const answered = await ask().catch((error: Error) => {
      onFailure(error);
      return undefined;
    });
    if (!isWanted()) return;
    if (answered !== undefined) setAnswer(answered);
    setLoading(false);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the question
  useEffect(() => {
    let isWanted = true;
    const timer = setTimeout(() => void start(() => isWanted), delay);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [key]);

  return { loading, answer };
}
