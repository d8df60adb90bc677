import { Alert } from 'react-native';
import { appState } from './appState';
import { type AlertButton, type AlertOptions, dismissButton, isQuestion } from './dialogs/alertOptions';
import { trackDialog } from './dialogs/pendingDialogs';

/** Shows a notice or a choice. To let the rider confirm an action there is `confirm`. */
export function showAlert(alert: AlertOptions): void {
  if (appState.current() !== 'background') {
    show(alert);
    return;
  }
  // In the background both systems lose an alert, and its caller would never get an answer.
  const stopWaiting = () => {
    unsubscribe();
    untrack();
  };
  const unsubscribe = appState.subscribe((state) => {
    if (state === 'background') return;
    stopWaiting();
    show(alert);
  });
  const untrack = track(alert, () => {
    stopWaiting();
    dismissButton(alert.buttons)?.onPress?.();
  });
}

function show(alert: AlertOptions): void {
  const { title, message, buttons = [], cancelable } = alert;
  const untrack = track(alert);
  const answerWith = (button?: AlertButton) => () => {
    untrack();
    button?.onPress?.();
  };
  const choices = buttons.map((button) => ({ ...button, onPress: answerWith(button) }));
  Alert.alert(title, message, choices.length ? choices : undefined, {
    cancelable,
    onDismiss: answerWith(dismissButton(buttons)),
  });
}

const track = (alert: AlertOptions, cancel?: () => void) =>
  isQuestion(alert) ? trackDialog(cancel) : () => {};
