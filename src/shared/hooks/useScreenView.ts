import { useEffect } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';

/** Logs a screen view to the analytics. */
export function useScreenView(name: string): void {
  useEffect(() => {
    Analytics.logEvent(Prefixes.SCREEN).loaded(name).send();
  }, [name]);
}
