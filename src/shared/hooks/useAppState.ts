import { useSyncExternalStore } from 'react';
import { type ApplicationState, appState } from '@/platform/appState';
import { usePrevious } from './usePrevious';

export const useAppState = (): ApplicationState => useSyncExternalStore(appState.subscribe, appState.current);

export function useAppStateChange() {
  const current = useAppState();
  return { appState: current, previousAppState: usePrevious(current) };
}

/**
 * True for the one render in which the application returns to the foreground, also from a system dialog. Use it in an
 * effect: `useEffect(() => { if (isBack) refresh(); }, [isBack])`.
 */
export function useToForeground(): boolean {
  const { appState: current, previousAppState } = useAppStateChange();
  return current === 'active' && previousAppState !== undefined && previousAppState !== 'active';
}

export const useToBackground = (): boolean => useAppState() === 'background';
