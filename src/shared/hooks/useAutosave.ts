import { useEffect, useEffectEvent, useRef } from 'react';
import { appState } from '@/platform/appState';

/** Short, so that hardly a word is lost when the application is killed. */
const PAUSE_MS = 500;

/**
 * Calls `keep` every half second while a rider types, and at once when they close the screen or leave the application:
 * Android stops timers in the background, and the system may kill the application. This is a throttle and not a
 * debounce, since fast typing has no pauses.
 */
export function useAutosave(written: unknown, keep: () => void): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const keepNow = useEffectEvent(() => {
    clearTimeout(timer.current);
    timer.current = undefined;
    keep();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each change
  useEffect(() => {
    if (!timer.current) timer.current = setTimeout(() => keepNow(), PAUSE_MS);
  }, [written]);
  useEffect(() => {
    const unsubscribe = appState.subscribe((state) => state === 'background' && keepNow());
    return () => {
      unsubscribe();
      keepNow();
    };
  }, []);
}
