import { useEffect } from 'react';
import { logger } from '@/core/logger';
import { useUnreadMessagesCount } from '@/modules/Chat/UnreadMessagesCountProvider';
import { useUnreadNotificationsCount } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { localNotifications } from '@/platform/localNotifications';

/** Keeps the number on the application's icon at what the rider has not read: notifications and messages. */
export function BadgeCount() {
  const notifications = useUnreadNotificationsCount();
  const messages = useUnreadMessagesCount();
  useEffect(() => {
    // Until then, the number that stands there is the best one.
    if (notifications === undefined || messages === undefined) return;
    localNotifications.setBadgeCount(notifications + messages).catch((error) => logger.warn(error));
  }, [notifications, messages]);
  return null;
}
