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

let toasts: readonly Toast[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/** Returns the handle for `hide`. A spinner stays until it is hidden, a text disappears by itself. */
export function showToast(toast: Omit<Toast, 'id'>, duration = readingTime(toast.text)): number {
  const id = ++lastId;
  if (toast.kind === 'loading') {
    change([...toasts, { ...toast, id }]);
  } else {
    // A new text replaces the one at the same position, because they would overlap.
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
