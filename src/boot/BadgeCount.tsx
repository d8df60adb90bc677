import { useEffect } from 'react';
import { logger } from '@/core/logger';
import { useUnreadMessagesCount } from '@/modules/Chat/UnreadMessagesCountProvider';
import { useUnreadNotificationsCount } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { localNotifications } from '@/platform/localNotifications';

/** Keeps the number on the application's icon at what the rider has not read: notifications and messages. */
export function BadgeCount() {
  const unread = useUnreadNotificationsCount() + useUnreadMessagesCount();
  useEffect(() => {
    localNotifications.setBadgeCount(unread).catch((error) => logger.warn(error));
  }, [unread]);
  return null;
}
