import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** What had the focus before a modal opened. */
export type Focus = { blur(): void } | null;

export const currentFocus = (): Focus => TextInput.State.currentlyFocusedInput();

/** Puts the keyboard away, unless the modal has a text field that took it, and leads a screen reader into the modal. */
export function moveFocus(from: Focus, _modal: View, first: View): void {
  from?.blur();
  AccessibilityInfo.sendAccessibilityEvent(first, 'focus');
}

/** On phones, only browsers' keyboards stand somewhere without typing. */
export function returnFocus(_to: Focus): void {}
