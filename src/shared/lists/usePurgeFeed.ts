import { useEffect, useEffectEvent } from 'react';
import { actionCreators as feedActions } from '@/store/domain/feed';
import { useAppDispatch } from '@/store/hooks';

interface Inputs {
  namespace: string;
  /** Drops the records that only this list holds. */
  onRemoveKeys?: (namespace: string) => void;
  disableCache?: boolean;
}

/** Forgets a list that is not kept for the next visit, when it closes or makes room for another. */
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
