import { useEffect, useEffectEvent, useState } from 'react';

/** Pending requests, by name. */
const pending = new Map<string, Promise<unknown>>();

/** Whether a request with this name is pending. */
export const isBeingSent = (name: string): boolean => pending.has(name);

/**
 * Prevents duplicate submissions, also after the rider has left the screen and come back. Returns a function that
 * sends, and whether a request of an earlier screen is still pending. `onSent` gets the result on both screens, and
 * whether an earlier one has sent it.
 */
export function useSendOnce<Sent>(name: string, onSent: (sent: Sent, wasEarlier: boolean) => void) {
  const [isStillSending, setStillSending] = useState(() => pending.has(name));
  const takeOver = useEffectEvent(onSent);
  useEffect(() => {
    let isOpen = true;
    const end = (take?: () => void) => {
      if (!isOpen) return;
      setStillSending(false);
      take?.();
    };
    pending.get(name)?.then(
      (sent) => end(() => takeOver(sent as Sent, true)),
      // The screen that sent the request reports the error.
      () => end(),
    );
    return () => {
      isOpen = false;
    };
  }, [name]);

  async function send(task: () => Promise<Sent>): Promise<void> {
    const sending = task();
    pending.set(name, sending);
    await sending.then((sent) => onSent(sent, false)).finally(() => pending.delete(name));
  }
  return [send, isStillSending] as const;
}
