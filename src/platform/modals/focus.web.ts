import type { View } from 'react-native';
import type { Focus } from './focus';

export type { Focus } from './focus';

export const currentFocus = (): Focus => document.activeElement as HTMLElement | null;

export const isTextFieldFocused = (): boolean =>
  document.activeElement?.matches('input, textarea, [contenteditable]') === true;

/** Keeps the focus if a text field of the modal already has it. */
export function moveFocus(_from: Focus, modal: View, first: View): void {
  if (!elementOf(modal).contains(document.activeElement)) elementOf(first).focus({ preventScroll: true });
}

/**
 * Returns the focus to what had it before a modal or another screen opened, unless something else has taken it. Without
 * that element, the topmost remaining modal gets the focus, or else the screen.
 */
export function returnFocus(to: Focus): void {
  const current = document.activeElement;
  const isLost = !current || current === document.body || current.closest('[inert]') || !isShown(current);
  if (!isLost) return;
  const last = to as HTMLElement | null;
  const modals = document.querySelectorAll<HTMLElement>('[role=dialog]:not([inert])');
  if (!last || last === document.body || !isShown(last)) focusOn([...modals].at(-1) ?? startOfScreen());
  // The focus beside a text field doesn't open the keyboard.
  else focusOn(hasKeyboardOnScreen() && last.matches('input, textarea') ? last.parentElement : last);
}

const elementOf = (view: View) => view as unknown as HTMLElement;
const isShown = (element: Element) => element.getClientRects().length > 0;
const hasKeyboardOnScreen = () => matchMedia('(pointer: coarse)').matches;

/** The title of the screen in front. Without one, what surrounds the first button. */
function startOfScreen(): HTMLElement | null | undefined {
  const parts = document.querySelectorAll<HTMLElement>('[data-screens] :is(h1, button)');
  const first = [...parts].find(isShown);
  return first?.matches('h1') ? first : first?.parentElement;
}

function focusOn(element: HTMLElement | null | undefined): void {
  if (!element) return;
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    // No focus ring: only the Tab key and screen readers start here.
    element.style.outline = 'none';
  }
  element.focus({ preventScroll: true });
}
