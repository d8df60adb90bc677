import type { ReactElement } from 'react';
import { createObservable } from '../observable';

interface QueuedDialog {
  readonly id: number;
  readonly element: ReactElement;
}

const queue = createObservable<readonly QueuedDialog[]>([]);
let lastId = 0;

/**
 * Shows a dialog once all earlier ones are answered. `render` gets the function that closes the dialog: call it
 * before handling the answer, so that the answer can open the next dialog.
 */
export function openDialog(render: (close: () => void) => ReactElement): void {
  const id = ++lastId;
  const close = () => queue.set(queue.get().filter((dialog) => dialog.id !== id));
  queue.set([...queue.get(), { id, element: render(close) }]);
}

export const currentDialog = (): QueuedDialog | undefined => queue.get()[0];

export const subscribeToDialogs = queue.subscribe;
