import { useEffect, useEffectEvent, useState } from 'react';

/** By name: what is being sent. */
const underWay = new Map<string, Promise<unknown>>();

/** Whether something of this name is on its way. */
export const isBeingSent = (name: string): boolean => underWay.has(name);

/**
 * For a text that must not be sent twice: gives what sends it, and whether it is on its way since before the screen was
 * opened, for who has left meanwhile and comes back. `onSent` gets the task's result on both screens.
 */
export function useSendOnce<Sent>(name: string, onSent: (sent: Sent) => void) {
  const [isUnderWay, setUnderWay] = useState(() => underWay.has(name));
  const takeOver = useEffectEvent(onSent);
  useEffect(() => {
    let isOpen = true;
    const end = (take?: () => void) => {
      if (!isOpen) return;
      setUnderWay(false);
      take?.();
    };
    underWay.get(name)?.then(
      (sent) => end(() => takeOver(sent as Sent)),
      // The screen that has sent it tells why.
      () => end(),
    );
    return () => {
      isOpen = false;
    };
  }, [name]);

  async function send(task: () => Promise<Sent>): Promise<void> {
    const sending = task();
    underWay.set(name, sending);
    try {
      onSent(await sending);
    } finally {
      underWay.delete(name);
    }
  }
  return [send, isUnderWay] as const;
}
