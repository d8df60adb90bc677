import { useEffect, useEffectEvent, useRef } from 'react';
import { appState } from '@/platform/appState';

/** Short enough that hardly a word is lost when the application is killed. */
const PAUSE_MS = 500;

/**
 * Calls `keep` while a rider writes, and at once when they close the screen or leave the application: no timer runs then on
 * Android, and the system may end it. It waits for no pause between two letters: who writes quickly makes none.
 */
export function useAutosave(written: unknown, keep: () => void): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const keepNow = useEffectEvent(() => {
    clearTimeout(timer.current);
    timer.current = undefined;
    keep();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change is to be kept
  useEffect(() => {
    timer.current ??= setTimeout(() => keepNow(), PAUSE_MS);
  }, [written]);
  useEffect(() => {
    const stopListening = appState.listen((state) => state === 'background' && keepNow());
    return () => {
      stopListening();
      keepNow();
    };
  }, []);
}
