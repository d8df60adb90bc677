import { useEffect, useEffectEvent, useState } from 'react';

/** Pending requests, by name. */
const pending = new Map<string, Promise<unknown>>();

/** Whether a request with this name is pending. */
export const isBeingSent = (name: string): boolean => pending.has(name);

/**
 * Prevents duplicate submissions, also after the rider has left the screen and come back. Returns a function that
 * sends, and whether a request of an earlier screen is still pending. `onSent` gets the result on both screens.
 */
export function useSendOnce<Result>(name: string, onSent: (result: Result) => void) {
  const [isStillSending, setStillSending] = useState(() => pending.has(name));
  const onSentEarlier = useEffectEvent(onSent);
  useEffect(() => {
    let isOpen = true;
    pending.get(name)?.then(
      (result) => {
        if (!isOpen) return;
        setStillSending(false);
        onSentEarlier(result as Result);
      },
      // The screen that sent the request reports the error.
      () => {
        if (isOpen) setStillSending(false);
      },
    );
    return () => {
      isOpen = false;
    };
  }, [name]);

  async function send(task: () => Promise<Result>): Promise<void> {
    const request = task();
    pending.set(name, request);
    await request.then(onSent).finally(() => {
      // The rider may have sent another one meanwhile.
      if (pending.get(name) === request) pending.delete(name);
    });
  }
  return [send, isStillSending] as const;
}
