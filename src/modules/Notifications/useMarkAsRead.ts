import { markAsRead } from '@/api/notifications';
import { logger } from '@/core/logger';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { useAppStore } from '@/store/hooks';
import { updateOptimistically } from '@/store/optimisticUpdate';
import { useServerCount } from './UnreadNotificationsCountProvider';

/** Returns a function that marks a notification as read, at once in the list and on the server. */
export function useMarkAsRead(): (id: string) => void {
  const store = useAppStore();
  const serverCount = useServerCount();
  return (id) => {
    if (store.getState().domain.notifications[id]?.isViewed) return;
    updateOptimistically(
      store,
      {
        subject: `read-notification:${id}`,
        // A push message may refer to a notification that is in no list yet.
        read: (state) => state.domain.notifications[id]?.isViewed ?? true,
        show: (isViewed) => domain.updateNotifications({ [id]: { isViewed } }),
        send() {
          const response = markAsRead([id]);
          void serverCount.setFrom(response.then(({ data }) => data?.count));
          return response;
        },
      },
      true,
    ).catch((error) => {
      // The rider didn't ask for this explicitly, so a failure is not shown: the notification becomes unread again.
      logger.warn(`Failed to mark notification ${id} as read`);
      logger.error(error);
    });
  };
}
