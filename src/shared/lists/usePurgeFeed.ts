import { useEffect, useEffectEvent } from 'react';
import { actionCreators as feedActions } from '@/store/domain/feed';
import { useAppDispatch } from '@/store/hooks';

interface Inputs {
  namespace: string;
  /** Releases the records of the list. */
  onRemoveKeys?: (namespace: string) => void;
  disableCache?: boolean;
}

/** Removes an uncached list from the store when it closes or its namespace changes. */
export function usePurgeFeed({ namespace, onRemoveKeys, disableCache }: Inputs): void {
  const dispatch = useAppDispatch();
  const removeRecords = useEffectEvent((name: string) => onRemoveKeys?.(name));
  useEffect(() => {
    if (!disableCache) return;
    return () => {
      removeRecords(namespace);
      dispatch(feedActions.reset(namespace));
    };
  }, [dispatch, namespace, disableCache]);
}
