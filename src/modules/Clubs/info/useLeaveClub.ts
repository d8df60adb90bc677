import { StackActions, useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { showAlert } from '@/platform/alerts';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { clubUserOf, leaveClub } from '../commands';

/** Returns a function that asks for confirmation, leaves the club and closes its screens. */
export function useLeaveClub({ _id: clubId, name }: Pick<Club, '_id' | 'name'>): () => void {
  const navigation = useNavigation();
  const rider = useMyProfile();
  const notificationBar = useNotificationBar();
  const text = (key: 'title' | 'description' | 'cancelBtn' | 'leaveBtn') =>
    I18n.t(`client.clubs.clubInfoScreen.leaveClubAction.${key}`);

  const [leave] = useAsyncTask(async () => {
    navigation.dispatch(StackActions.popToTop());
    await leaveClub(clubUserOf(rider), clubId, name);
    notificationBar.success(I18n.t('client.clubs.clubInfoScreen.leaveClub'));
  }, I18n.t('client.errors.general'));

  return () =>
    showAlert({
      title: text('title'),
      message: text('description'),
      buttons: [
        { text: text('cancelBtn'), style: 'cancel' },
        { text: text('leaveBtn'), style: 'destructive', onPress: () => void leave() },
      ],
    });
}
