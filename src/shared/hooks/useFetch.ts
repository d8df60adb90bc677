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
 * Fetches the record that a screen is about, on mount and whenever `id` changes. `onResult` puts it into the store, and
 * is not called once the screen has closed. A failed request is retried when the connection is back, also when the
 * screen shows a cached record.
 */
export function useFetch<Result>(
  id: string,
  request: () => Promise<Result>,
  onResult: (result: Result) => void,
): FetchState {
  const [attempt, setAttempt] = useState(0);
  const requestKey = `${id} ${attempt}`;
  const [finished, setFinished] = useState<{ requestKey: string; error: Error | null }>();
  const current = finished?.requestKey === requestKey ? finished : undefined;

  const send = useEffectEvent(() =>
    cancellableRequest(
      request(),
      (result) => {
        onResult(result);
        setFinished({ requestKey, error: null });
      },
      (error) => setFinished({ requestKey, error: error as Error }),
    ),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: `requestKey` identifies the request
  useEffect(() => send(), [requestKey]);

  // Two calls before the next render send one request.
  const fetch = () => setAttempt(attempt + 1);
  useOnReconnect(() => {
    if (current?.error) fetch();
  });

  return {
    loading: !current,
    error: current?.error ?? null,
    fetch,
  };
}
