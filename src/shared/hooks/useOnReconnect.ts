import { useEffect, useEffectEvent } from 'react';
import { reachability } from '@/api/reachability';

/** Calls the latest `callback` when the server can be reached again after an outage. */
export function useOnReconnect(callback: () => void): void {
  const onReconnect = useEffectEvent(callback);
  useEffect(() => reachability.onReconnect(() => onReconnect()), []);
}
