import { deleteActivity } from '@/api/activities';
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { confirm } from '@/shared/modals/confirm';
import { useToast } from '@/shared/toasts/useToast';
import { deletionOf } from '@/store/domain/deletionOf';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import type { RidePost } from './savedRide';

/** Returns a function that deletes a ride after a confirmation. `onConfirm` is called when the rider confirms. */
export function useDeleteRide(onConfirm?: () => void): (ride: RidePost) => Promise<void> {
  const update = useOptimisticUpdate();
  const toast = useToast();

  return async ({ id, data: { activityId } }) => {
    if (!(await confirm({ ...I18n.t('client.activities.deleteActivityAlert'), isDestructive: true }))) return;
    blockDoubleTap();
    onConfirm?.();
    // The command waits for a connection, and only a refusal restores the ride.
    const isDeleted = await update(
      { ...deletionOf('posts', id), send: () => deleteActivity({ id, activityId }) },
      true,
      I18n.t('client.errors.general'),
    );
    if (isDeleted) toast.show(I18n.t('client.activities.deleteActivitySuccessMsg'));
  };
}
