import { useEffect, useEffectEvent, useState } from 'react';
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

interface Refetch {
  readonly by: 'rider' | 'server';
  readonly key: string;
}

/** Loads garage data when its screen opens, and again whenever the server has processed photos. */
export function useGarageLoader({ load, key, isFresh = false, productId }: Loading) {
  // Several messages at once cause one refetch.
  const [latest, startRefetch] = useState<Refetch>();
  /** Absent until the first refetch with this key. */
  const refetch = latest?.key === key ? latest : undefined;
  const [result, setResult] = useState<{ key: string; refetch?: Refetch; error: unknown }>();
  const isNeeded = !isFresh || refetch !== undefined;

  useChannelListener(
    [ChannelMessageTypes.GARAGE_MEDIA_SUCCESS, ChannelMessageTypes.GARAGE_MEDIA_FAILURE],
    ({ payload }) => {
      if (!productId || payload.productId === productId) startRefetch({ by: 'server', key });
    },
  );

  useOnReconnect(() => {
    if (result?.error) startRefetch({ by: 'server', key });
  });

  const start = useEffectEvent(() =>
    isNeeded ? cancellableRequest(load(), (error) => setResult({ key, refetch, error })) : undefined,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of either loads again
  useEffect(() => start(), [key, refetch]);

  const isFinished = result?.key === key && result.refetch === refetch;
  return {
    // A refetch that the server has caused shows no spinner.
    isLoading: isNeeded && !isFinished && (refetch?.by !== 'server' || !result),
    error: result?.error,
    reload: () => startRefetch({ by: 'rider', key }),
  };
}
