import { markAsRead } from '@/api/notifications';
import { logger } from '@/core/logger';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { useAppStore } from '@/store/hooks';
import { updateOptimistically } from '@/store/optimisticUpdate';
import { useServerCount } from './UnreadNotificationsCountProvider';

/** Gives what marks a notification as read: at once in the list, if it is there, and on the server. */
export function useMarkAsRead(): (id: string) => void {
  const store = useAppStore();
  const serverCount = useServerCount();
  return (id) => {
    if (store.getState().domain.notifications[id]?.isViewed) return;
    updateOptimistically(
      store,
      {
        subject: `read-notification:${id}`,
        // A push message may tell of one that no list has brought yet.
        read: (state) => state.domain.notifications[id]?.isViewed ?? true,
        show: (isViewed) => domain.updateNotifications({ [id]: { isViewed } }),
        send() {
          const answer = markAsRead([id]);
          void serverCount.take(answer.then(({ data }) => data?.count));
          return answer;
        },
      },
      true,
      // Nobody asked for it in so many words: the notification is unread again, and that is all.
    ).catch((error) => logger.error(error));
  };
}
