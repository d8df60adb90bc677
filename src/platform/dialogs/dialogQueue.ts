import type { ReactElement } from 'react';
import { createObservable } from '../observable';
import { trackDialog } from './pendingDialogs';

interface QueuedDialog {
  readonly id: number;
  readonly element: ReactElement;
}

const queue = createObservable<readonly QueuedDialog[]>([]);
let lastId = 0;

/**
 * Shows a dialog once all earlier ones are answered. `cancel` is called when another screen opens by itself; without it
 * the dialog stays. Returns the function that closes the dialog: call it before handling the answer, so that the answer
 * can open the next dialog.
 */
export function openDialog(element: ReactElement, cancel?: () => void): () => void {
  const id = ++lastId;
  const untrack = cancel && trackDialog(cancel);
  queue.set([...queue.get(), { id, element }]);
  return () => {
    untrack?.();
    queue.set(queue.get().filter((dialog) => dialog.id !== id));
  };
}

export const currentDialog = (): QueuedDialog | undefined => queue.get()[0];

export const subscribeToDialogs = queue.subscribe;
