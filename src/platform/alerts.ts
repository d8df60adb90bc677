import { Alert } from 'react-native';
import { appState } from './appState';
import { type AlertOptions, dismissButton } from './dialogs/alertOptions';

/** Shows a notice or a choice. To let the rider confirm an action there is `confirm`. */
export function showAlert(alert: AlertOptions): void {
  if (appState.current() !== 'background') {
    show(alert);
    return;
  }
  // In the background both systems lose an alert, and its caller would never get an answer.
  const unsubscribe = appState.subscribe((state) => {
    if (state === 'background') return;
    unsubscribe();
    show(alert);
  });
}

function show({ title, message, buttons = [], cancelable }: AlertOptions): void {
  Alert.alert(title, message, buttons.length ? [...buttons] : undefined, {
    cancelable,
    onDismiss: dismissButton(buttons)?.onPress,
  });
}
