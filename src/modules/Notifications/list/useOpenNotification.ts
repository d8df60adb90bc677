/*
 * Decides what a press on a notification does. A destination inside the app comes before an
 * external URL, and the returned function either navigates and marks the notification as read, or
 * opens the page.
 */
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { Notification } from '@/model/records';
import { showAlert } from '@/platform/alerts';
import { openURL } from '@/platform/links';
import { parseDestination } from '@/shared/navigation/destinations';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { useMarkAsRead } from '../useMarkAsRead';

/** Returns a function that opens what a notification is about, or `undefined` if there is nothing to open. */
export function useOpenNotification(notification: Notification): (() => void) | undefined {
  const markAsRead = useMarkAsRead();
  const { id, navigationRoute, navigationParams, externalUrl } = notification;
  const destination = parseDestination(navigationRoute, navigationParams, true);
  if (destination) {
    return () => {
      TopLevelNavigation.navigate(destination.name, destination.params);
      // Nothing is awaited here: `markAsRead` logs its own failures and does nothing for a
      // notification that is already read.
      markAsRead(id);
    };
  }
  return externalUrl ? () => void openPage(externalUrl) : undefined;
}

/**
 * Handles the failure itself, because the caller discards the promise and could not tell the rider
 * about it.
 */
async function openPage(url: string): Promise<void> {
  try {
    await openURL(url);
  } catch (error) {
    logger.warn(error);
    showAlert({
      title: I18n.t('client.notificationsScreen.openingFailed.title'),
      message: I18n.t('client.notificationsScreen.openingFailed.message', { url }),
    });
  }
}
