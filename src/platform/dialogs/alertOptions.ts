export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  title: string;
  message?: string;
  /** "OK" when none are given. Android shows at most three. */
  buttons?: readonly AlertButton[];
  /** A tap outside the alert dismisses it. */
  cancelable?: boolean;
}

/** Whether the answer does anything. A notice is about no screen, and can be read over any. */
export const isQuestion = ({ buttons = [] }: AlertOptions): boolean =>
  buttons.some(({ onPress }) => onPress !== undefined);

/**
 * Returns the button that counts as pressed when the alert is dismissed, so that the caller always gets an
 * answer.
 */
export function dismissButton(buttons: readonly AlertButton[] = []): AlertButton | undefined {
  return (
    buttons.find((button) => button.style === 'cancel') ?? (buttons.length === 1 ? buttons[0] : undefined)
  );
}
