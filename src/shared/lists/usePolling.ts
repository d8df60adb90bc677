import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsCovered } from '@/platform/modals/ModalStage';
import { useToBackground } from '@/shared/hooks/useAppState';

/**
 * Calls the latest `ask` every `pause` ms while the component is visible. A call that is due while it is hidden is made
 * when it becomes visible again. The timer restarts whenever `subject` changes.
 */
export function usePolling(ask: () => void, pause: number, subject: unknown): void {
  const isInBackground = useToBackground();
  const isCovered = useIsCovered();
  const isSeen = !isInBackground && !isCovered;
  const askNow = useEffectEvent(ask);
  const last = useRef(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer restarts with each subject
  useEffect(() => {
    last.current = Date.now();
  }, [subject]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer restarts with each subject
  useEffect(() => {
    if (!isSeen) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      // Never synchronously: a list that becomes visible may be about to refresh by itself.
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
