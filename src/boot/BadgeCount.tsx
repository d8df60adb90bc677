import { useEffect } from 'react';
import { logger } from '@/core/logger';
import { useUnreadMessagesCountContext } from '@/modules/Chat/UnreadMessagesCountProvider';
import { useUnreadNotificationsCount } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { localNotifications } from '@/platform/localNotifications';

/** Keeps the number on the application's icon at what the rider has not read: notifications and messages. */
export function BadgeCount() {
  const unread = useUnreadNotificationsCount() + useUnreadMessagesCountContext().count;
  useEffect(() => {
    localNotifications.setBadgeCount(unread).catch((error) => logger.warn(error));
  }, [unread]);
  return null;
}
