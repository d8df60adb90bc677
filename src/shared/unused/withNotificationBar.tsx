/*
 * Hands the notification bar's two functions to a component as props, for components that cannot
 * call the hook themselves.
 */
import { type ComponentType, memo } from 'react';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

interface WithNotificationBar {
  addSuccessMessage: (text: string) => void;
  addError: (error: unknown) => void;
}

/** `useNotificationBar` as a higher-order component. */
export function withNotificationBar<Props extends object>(
  Component: ComponentType<Props & WithNotificationBar>,
) {
  return memo((props: Props) => {
    const { success, error } = useNotificationBar();
    // The injected props come last, so they replace any of the same name.
    return <Component {...props} addSuccessMessage={success} addError={error} />;
  });
}
