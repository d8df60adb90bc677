import { useState } from 'react';
import { logger } from '@/core/logger';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

/**
 * For a button that starts an async task: returns a function that runs it, and whether it is running. An error is
 * logged, with `tag` if there is one, and shown in the notification bar: the server's message, or else
 * `fallbackMessage`, or else the bar's default. The next run clears it.
 */
export function useAsyncTask<Input extends unknown[]>(
  task: (...input: Input) => Promise<void>,
  fallbackMessage?: string,
  tag?: string,
) {
  const [isBusy, setBusy] = useState(false);
  const notificationBar = useNotificationBar();

  async function run(...input: Input): Promise<void> {
    setBusy(true);
    notificationBar.clearError();
    try {
      await task(...input);
    } catch (error) {
      logger.tag(tag).error(error);
      notificationBar.error(error, fallbackMessage);
    }
    setBusy(false);
  }

  return [run, isBusy] as const;
}
