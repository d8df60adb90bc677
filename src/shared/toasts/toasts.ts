import { readingTime } from '@/shared/readingTime';

export interface Toast {
  readonly id: number;
  readonly kind: 'plain' | 'loading' | 'success';
  readonly text: string;
  readonly position: 'center' | 'bottom';
  readonly backgroundColor: string;
}

export interface ToastOptions {
  /** The middle of the screen without one. */
  position?: Toast['position'];
  /** In milliseconds; as long as the text takes to read without one. */
  duration?: number;
}

let toasts: readonly Toast[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/** Gives the handle that takes the toast away again. A spinner stays until then. */
export function showToast(toast: Omit<Toast, 'id'>, duration = readingTime(toast.text)): number {
  const id = ++lastId;
  const isText = toast.kind !== 'loading';
  // Two texts at one place could not be read: the newer one replaces the other.
  const others = toasts.filter(
    (other) => !isText || other.kind === 'loading' || other.position !== toast.position,
  );
  change([...others, { ...toast, id }]);
  if (isText) setTimeout(() => hideToast(id), duration);
  return id;
}

export function hideToast(handle: number): void {
  change(toasts.filter(({ id }) => id !== handle));
}

export const currentToasts = (): readonly Toast[] => toasts;

export function watchToasts(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function change(next: readonly Toast[]): void {
  toasts = next;
  for (const listener of listeners) listener();
}
