import type { ReactNode } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { Notification } from '@/model/records';
import { showAlert } from '@/platform/alerts';
import { openURL } from '@/platform/links';
import { NotificationColumn } from '@/shared/components/NotificationColumn';
import { TimeAgo } from '@/shared/components/TimeAgo';
import { Touchable } from '@/shared/components/Touchable';
import { destinationOf } from '@/shared/navigation/destinations';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { InlineUsername } from '@/shared/profile/InlineUsername';
import { RidersFollowButton } from '@/shared/profile/RidersFollowButton';
import { ShowMoreText } from '@/shared/richText/ShowMoreText';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall } from '@/shared/typography';
import { useMarkAsRead } from '../useMarkAsRead';
import { NotificationPicture } from './NotificationPicture';
import { notificationText } from './notificationText';

export const NOTIFICATION_HEIGHT = 86;

/** Who did what, and when. A tap leads there. */
export function NotificationItem({ notification }: { notification: Notification }) {
  const { rowHighlighted, cardBackground, border, deepBackground } = useTheme();
  const { isViewed, authorId, authorName = '', createdAt, actionButton } = notification;
  const ground = isViewed ? cardBackground : rowHighlighted;
  const text = notificationText(notification);
  return (
    <Row style={{ backgroundColor: ground, borderColor: isViewed ? border : deepBackground }}>
      <Way notification={notification}>
        <NotificationPicture notification={notification} ground={ground} />
        <NotificationColumn style={{ gap: spacing(0.5) }}>
          {text ? (
            <ShowMoreText ground={ground}>
              {authorId && <InlineUsername username={authorName} profileId={authorId} />}
              {text}
            </ShowMoreText>
          ) : null}
          <Age>
            <TimeAgo time={createdAt} />
          </Age>
        </NotificationColumn>
      </Way>
      {actionButton && authorId ? <RidersFollowButton profileId={authorId} username={authorName} /> : null}
    </Row>
  );
}

/** Can be pressed only if it leads somewhere. */
function Way({ notification, children }: { notification: Notification; children: ReactNode }) {
  const markAsRead = useMarkAsRead();
  const { id, navigationRoute, navigationParams, externalUrl } = notification;
  const destination = destinationOf(navigationRoute, navigationParams);
  if (!destination && !externalUrl) return <Content>{children}</Content>;

  function follow() {
    if (!destination) return void openPage(externalUrl ?? '');
    TopLevelNavigation.navigate(destination.name, destination.params);
    markAsRead(id);
  }
  return (
    <Touchable accessibilityRole="link" onPress={follow} style={{ flex: 1 }}>
      <Content>{children}</Content>
    </Touchable>
  );
}

async function openPage(url: string): Promise<void> {
  try {
    await openURL(url);
  } catch (error) {
    logger.warn(error);
    showAlert({
      title: I18n.t('client.notificationsScreen.openingFailed.title'),
      message: I18n.t('client.notificationsScreen.openingFailed.message', { url }),
    });
  }
}

const Row = styled(View)((theme) => ({
  flexDirection: 'row',
  minHeight: NOTIFICATION_HEIGHT,
  paddingRight: spacing(2),
  borderBottomWidth: theme.borderWidth,
}));
const Content = styled(View)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1.5),
  paddingLeft: spacing(2),
  paddingVertical: spacing(1),
});
const Age = styled(BodySmall)((theme) => ({ color: theme.textLowContrast, marginBottom: 0 }));
