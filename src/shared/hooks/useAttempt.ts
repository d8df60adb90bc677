import { useState } from 'react';
import { logger } from '@/core/logger';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

/**
 * Gives what runs `task` for a button, and whether it runs. A failure is logged and told to the rider, until the rider
 * tries again: in the server's words, or else in these, or in those that the notification bar has for it.
 */
export function useAttempt<Input extends unknown[]>(
  task: (...input: Input) => Promise<void>,
  sorry?: string,
) {
  const [isBusy, setBusy] = useState(false);
  const notificationBar = useNotificationBar();

  async function attempt(...input: Input): Promise<void> {
    setBusy(true);
    notificationBar.clearError();
    try {
      await task(...input);
    } catch (error) {
      logger.error(error);
      notificationBar.error(error, sorry);
    }
    setBusy(false);
  }

  return [attempt, isBusy] as const;
}
