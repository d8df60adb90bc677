import type { ReactElement } from 'react';

interface QueuedDialog {
  readonly id: number;
  readonly element: ReactElement;
}

let queue: readonly QueuedDialog[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/**
 * Shows a dialog once all earlier ones are answered. `draw` gets the function that closes the dialog: call it
 * before handling the answer, so that the answer can open the next dialog.
 */
export function openDialog(draw: (close: () => void) => ReactElement): void {
  const id = ++lastId;
  const close = () => change(queue.filter((dialog) => dialog.id !== id));
  change([...queue, { id, element: draw(close) }]);
}

export function currentDialog(): QueuedDialog | undefined {
  return queue[0];
}

export function watchDialogs(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function change(next: readonly QueuedDialog[]): void {
  queue = next;
  for (const listener of listeners) listener();
}
