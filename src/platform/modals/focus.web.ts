import type { View } from 'react-native';
import type { Focus } from './focus';

export type { Focus } from './focus';

export const currentFocus = (): Focus => document.activeElement as HTMLElement | null;

/** Keeps the focus if a text field of the modal already has it. */
export function moveFocus(_from: Focus, modal: View, first: View): void {
  if (!elementOf(modal).contains(document.activeElement)) elementOf(first).focus({ preventScroll: true });
}

/** Returns the focus to what opened the modal, unless something else has taken it. */
export function returnFocus(to: Focus): void {
  const current = document.activeElement;
  const isLost = !current || current === document.body || current.closest('[inert]');
  if (!isLost) return;
  const opener = to as HTMLElement | null;
  // The opener may be gone. Then the topmost remaining modal gets the focus.
  const below = document.querySelectorAll<HTMLElement>('[role=dialog]:not([inert])');
  (opener?.isConnected ? opener : [...below].at(-1))?.focus({ preventScroll: true });
}

const elementOf = (view: View) => view as unknown as HTMLElement;
