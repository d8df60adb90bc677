import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsCovered } from '@/platform/modals/ModalStage';
import { useToBackground } from '@/shared/hooks/useAppState';

/**
 * Calls the latest `request` every `interval` ms while the component is visible. A call that is due while it is hidden
 * is made when it becomes visible again. The timer restarts whenever `subject` changes.
 */
export function usePolling(request: () => void, interval: number, subject: unknown): void {
  const isInBackground = useToBackground();
  const isCovered = useIsCovered();
  const isVisible = !isInBackground && !isCovered;
  const sendRequest = useEffectEvent(request);
  const intervalStart = useRef(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer restarts with each subject
  useEffect(() => {
    intervalStart.current = Date.now();
  }, [subject]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer restarts with each subject
  useEffect(() => {
    if (!isVisible) return;
    let timer: ReturnType<typeof setTimeout>;
    const schedule = () => {
      // Never synchronously: a list that becomes visible may be about to refresh by itself.
      timer = setTimeout(
        () => {
          intervalStart.current = Date.now();
          sendRequest();
          schedule();
        },
        intervalStart.current + interval - Date.now(),
      );
    };
    schedule();
    return () => clearTimeout(timer);
  }, [isVisible, interval, subject]);
}
