import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsCovered } from '@/platform/modals/ModalStage';
import { useToBackground } from '@/shared/hooks/useAppState';

/**
 * Calls the newest `ask` every `pause` ms while the calling component is to be seen. What came due meanwhile is asked as
 * soon as it is seen again. The time starts anew whenever `subject` changes.
 */
export function usePolling(ask: () => void, pause: number, subject: unknown): void {
  const isInBackground = useToBackground();
  const isCovered = useIsCovered();
  const isSeen = !isInBackground && !isCovered;
  const askNow = useEffectEvent(ask);
  const last = useRef(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the time starts anew with each
  useEffect(() => {
    last.current = Date.now();
  }, [subject]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the time starts anew with each
  useEffect(() => {
    if (!isSeen) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      // Never in this very moment: a list that comes back may be about to load what is new by itself.
      timer = setTimeout(
        () => {
          last.current = Date.now();
          askNow();
          wait();
        },
        last.current + pause - Date.now(),
      );
    };
    wait();
    return () => clearTimeout(timer);
  }, [isSeen, pause, subject]);
}
