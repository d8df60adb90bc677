import { readingTime } from '@/shared/readingTime';

export interface Toast {
  readonly id: number;
  readonly kind: 'plain' | 'loading' | 'success';
  readonly text: string;
  readonly position: 'center' | 'bottom';
  readonly backgroundColor: string;
  /** It is fading, and gone in a moment. */
  readonly isLeaving?: boolean;
}

export interface ToastOptions {
  /** The middle of the screen without one. */
  position?: Toast['position'];
  /** In milliseconds; as long as the text takes to read without one. */
  duration?: number;
}

export const FADE_MS = 150;

let toasts: readonly Toast[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/** Gives the handle to hide the toast with. A spinner stays until then, a text only for its time. */
export function showToast(toast: Omit<Toast, 'id'>, duration = readingTime(toast.text)): number {
  const id = ++lastId;
  if (toast.kind === 'loading') {
    change([...toasts, { ...toast, id }]);
  } else {
    // Two texts at one place could not be read: the new one replaces the other.
    const others = toasts.filter(({ kind, position }) => kind === 'loading' || position !== toast.position);
    change([...others, { ...toast, id }]);
    setTimeout(() => hideToast(id), duration);
  }
  return id;
}

export function hideToast(handle: number): void {
  change(toasts.map((toast) => (toast.id === handle ? { ...toast, isLeaving: true } : toast)));
  setTimeout(() => change(toasts.filter(({ id }) => id !== handle)), FADE_MS);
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
