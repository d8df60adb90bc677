import { Alert } from 'react-native';
import { type AlertOptions, dismissButton } from './dialogs/alertOptions';

export type { AlertButton, AlertOptions } from './dialogs/alertOptions';

export function showAlert({ title, message, buttons = [], cancelable }: AlertOptions): void {
  Alert.alert(title, message, buttons.length ? [...buttons] : undefined, {
    cancelable,
    onDismiss: dismissButton(buttons)?.onPress,
  });
}
