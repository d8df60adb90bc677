/*
 * Shows the count from `UnreadMessagesCountProvider` as a badge and navigates to the chats when
 * pressed. While the rooms are loading the count is `undefined`, which is passed on to `BadgeIcon`
 * as it is, and not as 0.
 */
import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { BadgeIcon } from '@/shared/icons/BadgeIcon';
import { MessageIcon } from '@/shared/icons/fixedIcons';
import { useUnreadMessagesCountContext } from './UnreadMessagesCountProvider';

/** The header button that opens the chats, with the number of unread messages. */
export function ChatHeaderIcon() {
  const navigation = useNavigation();
  const count = useUnreadMessagesCountContext();
  return (
    <BadgeIcon
      label={I18n.t('client.chat.chatScreenTitle')}
      icon={<MessageIcon />}
      count={count}
      max={50}
      onPress={() => navigation.navigate(SignedInRoutes.Chats)}
    />
  );
}
