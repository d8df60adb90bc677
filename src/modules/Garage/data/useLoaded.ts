import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { ChannelMessageTypes } from '@/model/notifications';
import { useChannelListener } from '@/shared/hooks/useChannelListener';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';

interface Loading {
  /** Resolves with the error, if any. */
  readonly load: () => Promise<unknown>;
  /** A change of the key loads again. */
  readonly key: string;
  /** Whether the store's copy is newer than the server's when the screen opens. */
  readonly isFresh?: boolean;
  /** The only product whose processed photos cause a refetch. All products, if absent. */
  readonly productId?: string;
}

/** A refetch since the screen opened. */
interface Request {
  readonly by: 'rider' | 'server';
  readonly key: string;
}

/** Loads garage data when its screen opens, and again whenever the server has processed photos. */
export function useLoaded({ load, key, isFresh = false, productId }: Loading) {
  // Several messages at once cause one request.
  const [asked, ask] = useReducer((_: Request | undefined, next: Request) => next, undefined);
  const request = asked?.key === key ? asked : undefined;
  const [answer, setAnswer] = useState<{ key: string; request?: Request; error: unknown }>();
  const isNeeded = !isFresh || request !== undefined;

  useChannelListener(
    [ChannelMessageTypes.GARAGE_MEDIA_SUCCESS, ChannelMessageTypes.GARAGE_MEDIA_FAILURE],
    ({ payload }) => {
      if (!productId || payload.productId === productId) ask({ by: 'server', key });
    },
  );

  useOnReconnect(() => {
    if (answer?.error) ask({ by: 'server', key });
  });

  const start = useEffectEvent(() =>
    isNeeded ? cancellableRequest(load(), (error) => setAnswer({ key, request, error })) : undefined,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of either loads again
  useEffect(() => start(), [key, request]);

  const isAnswered = answer?.key === key && answer.request === request;
  return {
    // A refetch that the server has caused shows no spinner.
    isLoading: isNeeded && !isAnswered && (request?.by !== 'server' || !answer),
    error: answer?.error,
    reload: () => ask({ by: 'rider', key }),
  };
}
