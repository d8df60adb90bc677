import { showAlert } from '@/platform/alerts';
import type { AlertOptions } from '@/platform/dialogs/alertOptions';
import { isTextFieldFocused } from '@/platform/modals/focus';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

/**
 * For the result of something that the rider does not wait for. Returns a function for its start, which returns the one
 * that shows the alert. Riders who write something by then, or have gone on to another screen, read the message in the
 * notification bar: an alert would take the keyboard from them.
 */
export function useResultAlert() {
  const notificationBar = useNotificationBar();
  return () => {
    const screen = TopLevelNavigation.getActiveRoute()?.key;
    return (alert: AlertOptions & { message: string }, kind: 'success' | 'error') => {
      const isElsewhere = TopLevelNavigation.getActiveRoute()?.key !== screen;
      if (isElsewhere || isTextFieldFocused()) notificationBar[kind](alert.message);
      else showAlert(alert);
    };
  };
}
