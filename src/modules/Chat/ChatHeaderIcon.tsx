import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { BadgeIcon } from '@/shared/icons/BadgeIcon';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { useUnreadMessagesCountContext } from './UnreadMessagesCountProvider';

/** The way to the chats in headers, with the number of unread messages. */
export function ChatHeaderIcon() {
  const navigation = useNavigation();
  const { count } = useUnreadMessagesCountContext();
  const { chatIcon } = useHolidayContext();
  return (
    <BadgeIcon
      label={I18n.t('client.chat.chatScreenTitle')}
      icon={<Icon name={chatIcon} size={50} color={colors.gray} />}
      count={count}
      max={50}
      onPress={() => navigation.navigate(SignedInRoutes.Chats)}
    />
  );
}
