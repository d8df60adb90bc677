/*
 * Runs the steps of leaving a club in order: confirmation, return to the first screen of the
 * stack, the leave command and a success message. The hooks run while the component renders, and
 * the returned function uses their results when it is called.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { confirm } from '@/shared/modals/confirm';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { clubUserOf, leaveClub } from '../commands';

/** Returns a function that asks for confirmation, leaves the club and closes its screens. */
export function useLeaveClub({ _id: clubId, name }: Pick<Club, '_id' | 'name'>): () => Promise<void> {
  const navigation = useNavigation();
  const rider = useMyProfile();
  const notificationBar = useNotificationBar();

  // The screens close before the command is sent, so the rider does not wait on a club page. If
  // leaveClub rejects, the success message is skipped but the screens stay closed.
  const [leave] = useAsyncTask(async () => {
    navigation.dispatch(StackActions.popToTop());
    await leaveClub(clubUserOf(rider), clubId, name);
    notificationBar.success(I18n.t('client.clubs.clubInfoScreen.leaveClub'));
  }, I18n.t('client.errors.general'));

  return async () => {
    const texts = I18n.t('client.clubs.clubInfoScreen.leaveClubAction');
    const isConfirmed = await confirm({
      title: texts.title,
      message: texts.description,
      cancel: texts.cancelBtn,
      confirm: texts.leaveBtn,
      isDestructive: true,
    });
    // Without a confirmation nothing is sent and no screen closes.
    if (isConfirmed) await leave();
  };
}
