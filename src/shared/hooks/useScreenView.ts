import { useEffect } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';

/** Counts that a rider has opened the screen. */
export function useScreenView(name: string): void {
  useEffect(() => {
    Analytics.logEvent(Prefixes.SCREEN).loaded(name).send();
  }, [name]);
}
