import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Notification } from '@/model/records';
import { ActivityPostedAt } from '@/shared/components/activityTexts';
import { ScreenReaderText } from '@/shared/components/ScreenReaderText';
import { TimeAgo } from '@/shared/components/TimeAgo';
import { Touchable } from '@/shared/components/Touchable';
import { InlineUsername, useProfileAction } from '@/shared/profile/InlineUsername';
import { RidersFollowButton } from '@/shared/profile/RidersFollowButton';
import { ShowMoreText } from '@/shared/richText/ShowMoreText';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { NotificationAvatar } from './NotificationAvatar';
import { NotificationColumn } from './NotificationColumn';
import { notificationText } from './notificationText';
import { useOpenNotification } from './useOpenNotification';

export const NOTIFICATION_HEIGHT = 86;

interface NotificationItemProps {
  notification: Notification;
  /** The background colour of the row. */
  backgroundColor: string;
}

/** Who did what, and when. */
export function NotificationItem({ notification, backgroundColor }: NotificationItemProps) {
  const { border, deepBackground } = useTheme();
  const { isViewed, authorId, authorName = '', createdAt, actionButton } = notification;
  const open = useOpenNotification(notification);
  const profileAction = useProfileAction(authorId);
  const text = notificationText(notification);
  return (
    <Row style={{ backgroundColor, borderColor: isViewed ? border : deepBackground }}>
      <Content accessibilityRole={open && 'link'} disabled={!open} onPress={open} {...profileAction}>
        <NotificationAvatar notification={notification} />
        <NotificationColumn style={{ gap: spacing(0.5) }}>
          {text ? (
            <ShowMoreText backgroundColor={backgroundColor}>
              {authorId && <InlineUsername username={authorName} profileId={authorId} />}
              {text}
            </ShowMoreText>
          ) : null}
          <ActivityPostedAt>
            <TimeAgo time={createdAt} />
          </ActivityPostedAt>
          {!isViewed && <ScreenReaderText>{I18n.t('client.chat.unread')}</ScreenReaderText>}
        </NotificationColumn>
      </Content>
      {actionButton && authorId ? <RidersFollowButton profileId={authorId} username={authorName} /> : null}
    </Row>
  );
}

const Row = styled(View)((theme) => ({
  flexDirection: 'row',
  minHeight: NOTIFICATION_HEIGHT,
  paddingRight: spacing(2),
  borderBottomWidth: theme.borderWidth,
}));
const Content = styled(Touchable)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1.5),
  paddingLeft: spacing(2),
  paddingVertical: spacing(1),
});
