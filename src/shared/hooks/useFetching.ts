import { useEffect, useEffectEvent, useState } from 'react';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { useBackOnline } from './useBackOnline';

export interface Fetching {
  readonly loading: boolean;
  readonly error: Error | null;
  /** Asks again. */
  readonly fetch: () => void;
}

/**
 * Asks the server for the record that a screen is about, at first and for every other `id`. `take` puts it into the store,
 * unless the screen was closed meanwhile. What failed is asked again with a new connection, also where the screen shows
 * what the store had.
 */
export function useFetching<Answer>(
  id: string,
  ask: () => Promise<Answer>,
  take: (answer: Answer) => void,
): Fetching {
  const [turn, setTurn] = useState(0);
  const question = `${id} ${turn}`;
  const [answer, setAnswer] = useState<{ question: string; error: Error | null }>();
  const current = answer?.question === question ? answer : undefined;

  const begin = useEffectEvent(() =>
    takeAnswer(
      ask(),
      (found) => {
        take(found);
        setAnswer({ question, error: null });
      },
      (error) => setAnswer({ question, error: error as Error }),
    ),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text stands for the question
  useEffect(() => begin(), [question]);

  // Whoever says it twice before the next draw asks once.
  const fetch = () => setTurn(turn + 1);
  useBackOnline(() => {
    if (current?.error) fetch();
  });

  return {
    loading: !current,
    error: current?.error ?? null,
    fetch,
  };
}
