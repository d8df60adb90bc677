import { useEffect, useEffectEvent } from 'react';
import { reachability } from '@/api/reachability';

/** Calls the newest `callback` when the server can be reached again after it could not. */
export function useBackOnline(callback: () => void): void {
  const goOn = useEffectEvent(callback);
  useEffect(() => reachability.onReturn(() => goOn()), []);
}
