import type { View } from 'react-native';
import type { Focus } from './focus';

export type { Focus } from './focus';

export const currentFocus = (): Focus => document.activeElement as HTMLElement | null;

/** A text field of the modal may have taken the focus already. */
export function moveFocus(_from: Focus, modal: View, first: View): void {
  if (!elementOf(modal).contains(document.activeElement)) elementOf(first).focus({ preventScroll: true });
}

/** Unless something that came after the modal has it. */
export function returnFocus(to: Focus): void {
  const current = document.activeElement;
  const isLost = !current || current === document.body || current.closest('[inert]');
  if (!isLost) return;
  const opener = to as HTMLElement | null;
  // What opened the modal may have gone with it: then the modal below has the focus.
  const below = document.querySelectorAll<HTMLElement>('[role=dialog]:not([inert])');
  (opener?.isConnected ? opener : [...below].at(-1))?.focus({ preventScroll: true });
}

const elementOf = (view: View) => view as unknown as HTMLElement;
