import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useOnReconnect } from './useOnReconnect';

interface DebouncedRequest<Result> {
  /** Identifies the request. A new key sends a new one. */
  readonly key: string;
  readonly delay?: number;
  /** When it resolves with nothing, the last result stays. */
  readonly request: () => Promise<Result | undefined>;
  /** May return a result to use instead. */
  readonly onError: (error: Error) => Result | undefined;
}

/**
 * Debounced request: calls `request` when the key has not changed for `delay` milliseconds, and returns the latest
 * result. Responses to an older key are ignored. A failed request is retried when the connection is back.
 */
export function useDebouncedRequest<Result>(
  { key, delay = 0, request, onError }: DebouncedRequest<Result>,
  initialResult: Result,
) {
  const [result, setResult] = useState(initialResult);
  const [loading, setLoading] = useState(false);

  const hasFailed = useRef(false);
  const [retries, retry] = useReducer((count: number) => count + 1, 0);
  useOnReconnect(() => {
    if (hasFailed.current) retry();
  });

  const send = useEffectEvent(() => {
    setLoading(true);
    hasFailed.current = false;
    const pending = request().catch((error) => {
      hasFailed.current = true;
      return onError(error);
    });
    return cancellableRequest(pending, (newResult) => {
      if (newResult !== undefined) setResult(newResult);
      setLoading(false);
    });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` and `retries` identify the request
  useEffect(() => {
    let cancel = () => {};
    const timer = setTimeout(() => {
      cancel = send();
    }, delay);
    return () => {
      clearTimeout(timer);
      cancel();
    };
  }, [key, retries]);

  return { loading, result };
}
