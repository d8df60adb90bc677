import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** The element that had the focus before a modal opened. */
export type Focus = { blur(): void } | null;

export const currentFocus = (): Focus => TextInput.State.currentlyFocusedInput();

/** Whether the rider is writing something. */
export const isTextFieldFocused = (): boolean => currentFocus() !== null;

/**
 * Closes the keyboard, unless a text field of the modal has the focus, and moves screen readers into the
 * modal.
 */
export function moveFocus(from: Focus, _modal: View, first: View): void {
  from?.blur();
  AccessibilityInfo.sendAccessibilityEvent(first, 'focus');
}

/** Does nothing on phones, where returning the focus to a text field would open the keyboard. */
export function returnFocus(_to: Focus): void {}
