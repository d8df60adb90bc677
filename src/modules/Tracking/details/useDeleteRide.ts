import { removeActivity } from '@/api/activities';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';
import { holdTouches } from '@/platform/arrival';
import { useToast } from '@/shared/toasts/useToast';
import { type Choice, useChoose } from '@/store/choices';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { RidePost } from './savedRide';

const texts = 'client.activities.deleteActivityAlert';

/** Gives what deletes a ride once the rider has confirmed it, which is told to `onConfirm`. */
export function useDeleteRide(onConfirm?: () => void): (ride: RidePost) => void {
  const choose = useChoose();
  const toast = useToast();

  async function remove(ride: RidePost): Promise<void> {
    holdTouches();
    onConfirm?.();
    if (await choose(deletion(ride), true, I18n.t('client.errors.general')))
      toast.show(I18n.t('client.activities.deleteActivitySuccessMsg'));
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

/** It leaves all lists at once, and comes back if the server refuses. */
const deletion = ({ id, data: { activityId } }: RidePost): Choice<boolean> => ({
  subject: `delete:${id}`,
  read: (state) => Boolean(getPost(state, id).isDeleted),
  show: (isDeleted) => domainActionCreators.post.updatePost({ id, isDeleted }),
  send: () => removeActivity({ id, activityId }),
});
