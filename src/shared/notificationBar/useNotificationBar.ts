import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/notificationBar/notificationBarSlice';

/**
 * Shows success, error and progress messages above the current screen. Errors always appear here. A success that has to
 * disappear when the server refuses after all is a toast (`useToast`), which can be hidden.
 */
export function useNotificationBar() {
  const dispatch = useAppDispatch();
  return {
    success: (text: string): void => void dispatch(actionCreators.addSuccessMessage(text)),
    /** Takes a text or an error. `fallbackMessage` is shown for errors without a message from the server. */
    error: (error: unknown, fallbackMessage?: string): void =>
      void dispatch(actionCreators.addError(error, fallbackMessage)),
    /** Call this before a new attempt, to remove the error of the last one. */
    clearError: (): void => void dispatch(actionCreators.clearErrors()),
  };
}
