import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { BadgeIcon } from '@/shared/icons/BadgeIcon';
import { BellIcon } from './BellIcon';
import { useUnreadNotificationsCountContext } from './UnreadNotificationsCountProvider';

/** The bell in headers, with the number of unread notifications. */
export function NotificationHeaderIcon() {
  const navigation = useNavigation();
  const count = useUnreadNotificationsCountContext();
  return (
    <BadgeIcon
      label={I18n.t('client.notificationsScreen.title')}
      icon={<BellIcon />}
      count={count}
      max={50}
      onPress={() => navigation.navigate(SignedInRoutes.Notifications)}
    />
  );
}
