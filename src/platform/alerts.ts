import { Alert } from 'react-native';
import { appState } from './appState';
import { type AlertButton, type AlertOptions, dismissButton, isQuestion } from './dialogs/alertOptions';
import { trackDialog } from './dialogs/pendingDialogs';

/**
 * How long a link waits for the answer to an alert that is open. React Native can't close one, and Android may have lost
 * it: nobody would ever answer, and no link would open any more.
 */
const LONGEST_WAIT_MS = 60_000;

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
  let isAnswered = false;
  const answerWith = (button?: AlertButton) => () => {
    if (isAnswered) return;
    isAnswered = true;
    untrack();
    button?.onPress?.();
  };
  const dismiss = answerWith(dismissButton(buttons));
  const untrack = track(alert, () => setTimeout(dismiss, LONGEST_WAIT_MS));
  const choices = buttons.map((button) => ({ ...button, onPress: answerWith(button) }));
  Alert.alert(title, message, choices.length ? choices : undefined, { cancelable, onDismiss: dismiss });
}

const track = (alert: AlertOptions, cancel: () => void) =>
  isQuestion(alert) ? trackDialog(cancel) : () => {};
