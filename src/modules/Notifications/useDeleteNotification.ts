import { deleteNotification } from '@/api/notifications';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { useToast } from '@/shared/toasts/useToast';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { actionCreators as notifications } from '@/store/domain/notifications';
import { useAppStore } from '@/store/hooks';
import { updateOptimistically } from '@/store/optimisticUpdate';
import { useServerCount } from './UnreadNotificationsCountProvider';

/** How long a deletion can be undone. */
export const UNDO_MS = 3_000;

/**
 * Returns a function that deletes a notification, or undoes that. The command is sent when the time to undo is
 * over, also if the screen has closed.
 */
export function useDeleteNotification(id: string): (isBeingDeleted: boolean) => void {
  const store = useAppStore();
  const serverCount = useServerCount();
  const toast = useToast();

  async function remove() {
    store.dispatch(notifications.remove(id));
    try {
      const response = deleteNotification(id);
      void serverCount.setFrom(response.then(({ data }) => data?.count));
      await response;
    } catch (error) {
      store.dispatch(notifications.restore(id));
      throw error;
    }
  }

  return (isBeingDeleted) => {
    updateOptimistically(
      store,
      {
        subject: `delete-notification:${id}`,
        read: (state) => state.domain.notifications[id]?.isBeingDeleted ?? false,
        show: (isBeingDeleted) => domain.updateNotifications({ [id]: { isBeingDeleted } }),
        send: async (isBeingDeleted) => isBeingDeleted && remove(),
        pauseMs: UNDO_MS,
      },
      isBeingDeleted,
    ).catch((error) => {
      logger.error(error);
      toast.show(I18n.t('client.notificationsScreen.delete.messages.error'), { position: 'bottom' });
    });
  };
}
