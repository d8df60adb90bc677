import { delay } from '../delay';

/** The dialogs that wait for an answer, each with the function that cancels it. */
const pending = new Map<Promise<void>, () => void>();

/** What the rider has asked for last from outside, such as the screen of a link. */
let newest: (() => void) | undefined;

/** Called when a dialog opens. Returns the function to call when it is answered. */
export function trackDialog(cancel: () => void): () => void {
  let settle = () => {};
  const answered = new Promise<void>((resolve) => {
    settle = resolve;
  });
  pending.set(answered, cancel);
  return () => {
    pending.delete(answered);
    settle();
  };
}

/**
 * Cancels all dialogs that ask the rider something, before another screen covers the one that they are about. Resolves
 * when none is left: an alert of the system is first answered by the rider.
 */
export async function cancelDialogs(): Promise<void> {
  while (pending.size > 0) {
    for (const cancel of [...pending.values()]) cancel();
    await Promise.all(pending.keys());
    // Whoever asked handles the answer first, and may close a screen or ask again.
    await delay(0);
  }
}

/**
 * Cancels all dialogs and then calls `open`, which shows another screen. While a link waits for an answer, the rider may
 * follow a second one: then only that is opened.
 */
export async function openAfterDialogs(open: () => void): Promise<void> {
  newest = open;
  await cancelDialogs();
  if (open === newest) open();
}
