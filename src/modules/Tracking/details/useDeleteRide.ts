import { removeActivity } from '@/api/activities';
import { I18n } from '@/localization';
import { removal } from '@/modules/Posts/removal';
import { showAlert } from '@/platform/alerts';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { useToast } from '@/shared/toasts/useToast';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import type { RidePost } from './savedRide';

const texts = 'client.activities.deleteActivityAlert';

/** Returns a function that deletes a ride after a confirmation. `onConfirm` is called when the rider confirms. */
export function useDeleteRide(onConfirm?: () => void): (ride: RidePost) => void {
  const update = useOptimisticUpdate();
  const toast = useToast();

  async function remove({ id, data: { activityId } }: RidePost): Promise<void> {
    blockDoubleTap();
    onConfirm?.();
    const success = toast.show(I18n.t('client.activities.deleteActivitySuccessMsg'));
    // The command waits for a connection, and only a refusal restores the ride.
    const isDeleted = await update(
      removal(id, () => removeActivity({ id, activityId })),
      true,
      I18n.t('client.errors.general'),
    );
    if (!isDeleted) toast.hide(success);
  }

  return (ride) =>
    showAlert({
      title: I18n.t(`${texts}.title`),
      message: I18n.t(`${texts}.message`),
      buttons: [
        { text: I18n.t(`${texts}.cancel`), style: 'cancel' },
        { text: I18n.t(`${texts}.confirm`), style: 'destructive', onPress: () => void remove(ride) },
      ],
    });
}
