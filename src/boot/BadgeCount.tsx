import { useEffect } from 'react';
import { logger } from '@/core/logger';
import { useUnreadMessagesCountContext } from '@/modules/Chat/UnreadMessagesCountProvider';
import { useUnreadNotificationsCountContext } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { localNotifications } from '@/platform/localNotifications';

/** Shows the number of unread notifications and messages on the application's icon. */
export function BadgeCount() {
  const notifications = useUnreadNotificationsCountContext();
  const messages = useUnreadMessagesCountContext();
  useEffect(() => {
    // While they load, the last run's number stays: a 0 would also remove the notifications from an Android phone.
    if (notifications === undefined || messages === undefined) return;
    localNotifications.setBadgeCount(notifications + messages).catch(logger.warn);
  }, [notifications, messages]);
  return null;
}
