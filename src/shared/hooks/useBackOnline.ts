import { useEffect, useEffectEvent } from 'react';
import { networkState } from '@/platform/networkState';

/** Calls the newest `callback` when there is a connection again after there was none. */
export function useBackOnline(callback: () => void): void {
  const goOn = useEffectEvent(callback);
  useEffect(() => {
    let wasOffline = false;
    return networkState.listen((isConnected) => {
      if (isConnected && wasOffline) goOn();
      wasOffline = !isConnected;
    });
  }, []);
}
