import { useEffect, useEffectEvent } from 'react';
import { useToast } from './useToast';

/** Shows a spinner while the screen is loading, for `ms` at most, which may be `Infinity`. */
export function useLoadingToast(isLoading: boolean, ms = 2000): void {
  const { showLoading, hide } = useToast();
  const show = useEffectEvent(showLoading);
  const hideOwn = useEffectEvent(hide);
  useEffect(() => {
    if (!isLoading) return;
    const toast = show();
    const timer = ms === Number.POSITIVE_INFINITY ? undefined : setTimeout(() => hideOwn(toast), ms);
    return () => {
      clearTimeout(timer);
      hideOwn(toast);
    };
  }, [isLoading, ms]);
}
