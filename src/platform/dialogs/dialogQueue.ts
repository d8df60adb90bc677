import type { ReactElement } from 'react';

interface QueuedDialog {
  readonly id: number;
  readonly element: ReactElement;
}

let queue: readonly QueuedDialog[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/**
 * Shows a dialog as soon as every earlier one is answered. `draw` is given the function that takes the
 * dialog away: call it first and act on the answer afterwards, so that an answer can open the next dialog.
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
