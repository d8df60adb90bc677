import { createObservable } from '@/platform/observable';
import { readingTime } from '@/shared/readingTime';

export interface Toast {
  readonly id: number;
  readonly kind: 'plain' | 'loading' | 'success';
  readonly text: string;
  readonly position: 'center' | 'bottom';
  readonly backgroundColor: string;
  /** Whether the toast is fading out. */
  readonly isLeaving?: boolean;
}

export interface ToastOptions {
  /** The middle of the screen by default. */
  position?: Toast['position'];
  /** In milliseconds; by default the text's reading time. */
  duration?: number;
}

export const FADE_MS = 150;

const toasts = createObservable<readonly Toast[]>([]);
let lastId = 0;

/** Returns the handle for `hideToast`. A spinner stays until it is hidden, a text disappears by itself. */
export function showToast(toast: Omit<Toast, 'id'>, duration = readingTime(toast.text)): number {
  const id = ++lastId;
  if (toast.kind === 'loading') {
    toasts.set([...toasts.get(), { ...toast, id }]);
  } else {
    // A new text replaces the one at the same position, because they would overlap.
    const others = toasts
      .get()
      .filter(({ kind, position }) => kind === 'loading' || position !== toast.position);
    toasts.set([...others, { ...toast, id }]);
    setTimeout(() => hideToast(id), duration);
  }
  return id;
}

export function hideToast(handle: number): void {
  toasts.set(toasts.get().map((toast) => (toast.id === handle ? { ...toast, isLeaving: true } : toast)));
  setTimeout(() => toasts.set(toasts.get().filter(({ id }) => id !== handle)), FADE_MS);
}

export const clearToasts = () => toasts.set([]);

export const currentToasts = toasts.get;
export const subscribeToToasts = toasts.subscribe;
