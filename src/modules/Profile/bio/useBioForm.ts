import { useNavigation } from '@react-navigation/native';
import { RequestFailure } from '@/api/http';
import { logger, tags } from '@/core/logger';
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile, useUpdateMyProfile } from '@/shared/profile/useMyProfile';
import { useToast } from '@/shared/toasts/useToast';
import { changedFields } from '@/shared/utilities/changedFields';
import { getServerMessage } from '@/store/notificationBar/getErrorMessage';

/** Names that the server has refused, with its message. The form shows the message again when the rider comes back. */
const refusedNames = new Map<string, string>();

/** The state of the form for the rider's own profile. */
export function useBioForm() {
  const navigation = useNavigation();
  const { username, bio, location, yearsRiding = null } = useMyProfile();
  const update = useUpdateMyProfile(true);
  const toast = useToast();
  const notificationBar = useNotificationBar();
  const initial = { username, bio, location, yearsRiding };
  const { form, change, ...draft } = useFormDraft({
    name: 'bio',
    initial,
    // The profile may have changed since the draft was kept: only the rider's own edits are restored.
    resume: ({ basis, form }) => ({ ...initial, ...changedFields(form, basis) }),
    onSaved: () => {},
  });

  /** The form closes at once, and the profile shows the changes. If the server refuses them, they stay in the form. */
  async function save() {
    blockDoubleTap();
    navigation.goBack();
    const spinner = toast.showLoading();
    refusedNames.delete(form.username);
    try {
      await draft.save(() => update(form));
      toast.hide(spinner);
      toast.showSuccess('Profile updated');
    } catch (error) {
      toast.hide(spinner);
      logger.tag(tags.garage).error(error);
      const reason = getServerMessage(error);
      const isTaken = error instanceof RequestFailure && error.response?.status === NAME_TAKEN;
      if (isTaken && reason) refusedNames.set(form.username, reason);
      notificationBar.error(error, I18n.t('client.errors.general'));
    }
  }

  return { form, change, nameError: refusedNames.get(form.username), save, close: draft.close };
}

const NAME_TAKEN = 409;
