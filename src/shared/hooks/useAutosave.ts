import { useEffect, useEffectEvent, useRef } from 'react';
import { appState } from '@/platform/appState';

/** Short, so that hardly any text is lost when the application is killed. */
const PAUSE_MS = 500;

/**
 * Calls `save` every half second while a rider types, and at once when they close the screen or leave the application:
 * Android stops timers in the background, and the system may kill the application. This is a throttle and not a
 * debounce, since fast typing has no pauses.
 */
export function useAutosave(value: unknown, save: () => void): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const saveNow = useEffectEvent(() => {
    clearTimeout(timer.current);
    timer.current = undefined;
    save();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each change
  useEffect(() => {
    if (!timer.current) timer.current = setTimeout(() => saveNow(), PAUSE_MS);
  }, [value]);
  useEffect(() => {
    const unsubscribe = appState.subscribe((state) => state === 'background' && saveNow());
    return () => {
      unsubscribe();
      saveNow();
    };
  }, []);
}
