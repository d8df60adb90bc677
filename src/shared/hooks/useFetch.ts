import { useEffect, useEffectEvent, useState } from 'react';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useOnReconnect } from './useOnReconnect';

export interface FetchState {
  readonly loading: boolean;
  readonly error: Error | null;
  /** Fetches again. */
  readonly fetch: () => void;
}

/**
 * Fetches the record that a screen is about, on mount and whenever `id` changes. `take` puts it into the store, unless
 * the screen was closed in the meantime. A failed request is retried when the connection is back, also when the screen
 * shows a cached record.
 */
export function useFetch<Answer>(
  id: string,
  ask: () => Promise<Answer>,
  take: (answer: Answer) => void,
): FetchState {
  const [turn, setTurn] = useState(0);
  const question = `${id} ${turn}`;
  const [answer, setAnswer] = useState<{ question: string; error: Error | null }>();
  const current = answer?.question === question ? answer : undefined;

  const begin = useEffectEvent(() =>
    cancellableRequest(
      ask(),
      (found) => {
        take(found);
        setAnswer({ question, error: null });
      },
      (error) => setAnswer({ question, error: error as Error }),
    ),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: `question` identifies the request
  useEffect(() => begin(), [question]);

  // Two calls before the next render send one request.
  const fetch = () => setTurn(turn + 1);
  useOnReconnect(() => {
    if (current?.error) fetch();
  });

  return {
    loading: !current,
    error: current?.error ?? null,
    fetch,
  };
}
