import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { ChannelMessageTypes } from '@/model/notifications';
import { useBackOnline } from '@/shared/hooks/useBackOnline';
import { useChannelListener } from '@/shared/hooks/useChannelListener';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';

interface Loading {
  /** Resolves with what went wrong, if anything did. */
  readonly load: () => Promise<unknown>;
  /** A new one loads anew. */
  readonly key: string;
  /** The store has it newer than the server at first. */
  readonly isFresh?: boolean;
  /** The only product whose photos matter. */
  readonly productId?: string;
}

/** What was asked for since the screen opened. */
interface Request {
  readonly by: 'rider' | 'server';
  readonly key: string;
}

/** Loads something of a garage when its screen opens, and again whenever the server is done with photos. */
export function useLoaded({ load, key, isFresh = false, productId }: Loading) {
  // Several messages at once make one request.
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

  useBackOnline(() => {
    if (answer?.error) ask({ by: 'server', key });
  });

  const start = useEffectEvent(() =>
    isNeeded ? cancellableRequest(load(), (error) => setAnswer({ key, request, error })) : undefined,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them asks anew
  useEffect(() => start(), [key, request]);

  const isAnswered = answer?.key === key && answer.request === request;
  return {
    // What the server asks for comes in quietly.
    isLoading: isNeeded && !isAnswered && (request?.by !== 'server' || !answer),
    error: answer?.error,
    reload: () => ask({ by: 'rider', key }),
  };
}
