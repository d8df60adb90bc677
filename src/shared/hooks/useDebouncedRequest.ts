import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useOnReconnect } from './useOnReconnect';

interface DebouncedRequest<Answer> {
  /** Identifies the request. A new key sends a new one. */
  readonly key: string;
  readonly delay?: number;
  /** When it resolves with nothing, the last result stays. */
  readonly request: () => Promise<Answer | undefined>;
  /** May return a result to use instead. */
  readonly onFailure: (error: Error) => Answer | undefined;
}

/**
 * Debounced request: calls `ask` when the key has not changed for `delay` milliseconds, and returns the latest result.
 * Responses to an older key are ignored. A failed request is retried when the connection is back.
 */
export function useDebouncedRequest<Answer>(
  { key, delay = 0, request, onFailure }: DebouncedRequest<Answer>,
  first: Answer,
) {
  const [answer, setAnswer] = useState(first);
  const [loading, setLoading] = useState(false);

  const hasFailed = useRef(false);
  const [turn, askAgain] = useReducer((before: number) => before + 1, 0);
  useOnReconnect(() => {
    if (hasFailed.current) askAgain();
  });

  const start = useEffectEvent(() => {
    setLoading(true);
    hasFailed.current = false;
    const answering = request().catch((error) => {
      hasFailed.current = true;
      return onFailure(error);
    });
    return cancellableRequest(answering, (answered) => {
      if (answered !== undefined) setAnswer(answered);
      setLoading(false);
    });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` and `turn` identify the request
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
