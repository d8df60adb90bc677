import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/notificationBar/notificationBarSlice';

/** Tells the rider how something went, above whatever screen is shown. */
export function useNotificationBar() {
  const dispatch = useAppDispatch();
  return {
    success: (text: string): void => void dispatch(actionCreators.addSuccessMessage(text)),
    /** Takes a text or any failure. These words are for one of which the server doesn't say why. */
    error: (error: unknown, words?: string): void => void dispatch(actionCreators.addError(error, words)),
    /** For a new try: what the last one ended with is no news any more. */
    clearError: (): void => void dispatch(actionCreators.clearErrors()),
  };
}
