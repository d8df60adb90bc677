import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { BadgeIcon } from '@/shared/icons/BadgeIcon';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { useUnreadNotificationsCountContext } from './UnreadNotificationsCountProvider';

/** The bell in headers, with the number of unread notifications. */
export function NotificationHeaderIcon() {
  const navigation = useNavigation();
  const { count } = useUnreadNotificationsCountContext();
  const { bellIcon } = useHolidayContext();
  return (
    <BadgeIcon
      label={I18n.t('client.notificationsScreen.title')}
      icon={<Icon name={bellIcon} size={50} color={colors.gray} />}
      count={count}
      max={50}
      onPress={() => navigation.navigate(SignedInRoutes.Notifications)}
    />
  );
}
