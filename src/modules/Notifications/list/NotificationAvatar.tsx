import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { NotificationCategories } from '@/model/notifications';
import type { Notification } from '@/model/records';
import { Avatar } from '@/shared/components/Avatar';
import { UserAvatar } from '@/shared/components/avatars';
import { Icon } from '@/shared/icons/Icon';
import { NotifyDot } from '@/shared/icons/NotifyDot';
import { UserBadge } from '@/shared/profile/UserBadge';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';

const BADGE_SIZE = 28;

interface CategoryIcon {
  readonly icon: IconNames;
  readonly color: string;
  readonly size?: number;
  readonly isMirrored?: boolean;
}

const categoryIcons: Readonly<Record<NotificationCategories, CategoryIcon>> = {
  [NotificationCategories.club]: { icon: IconNames.Club, color: colors.orange2 },
  [NotificationCategories.message]: { icon: IconNames.Messages, color: colors.green2 },
  [NotificationCategories.like]: { icon: IconNames.Like, color: colors.blue },
  [NotificationCategories.comment]: { icon: IconNames.Comment, color: colors.royalBlue },
  [NotificationCategories.follow]: { icon: IconNames['Arrow-2'], color: colors.violet, isMirrored: true },
  [NotificationCategories.accolade]: { icon: IconNames['Star-Filled'], color: colors.brass },
  [NotificationCategories.admin]: { icon: IconNames.BrumoLogoMark, color: colors.gray9, size: 18 },
  [NotificationCategories.event]: { icon: IconNames.Event, color: colors.teal },
  [NotificationCategories.recommendation]: { icon: IconNames.Info, color: colors.red },
};

/** Shows who a notification is about and what they did. Hidden from screen readers, since the text says the same. */
export function NotificationAvatar({ notification }: { notification: Notification }) {
  const { authorId, avatarUrl, authorAccountTypes, category, isViewed } = notification;
  const picture = { source: { uri: avatarUrl }, accountTypes: authorAccountTypes };
  const categoryIcon = Object.hasOwn(categoryIcons, category) ? categoryIcons[category] : undefined;
  return (
    <View aria-hidden>
      {authorId ? <UserAvatar profileId={authorId} {...picture} /> : <Avatar {...picture} />}
      {!isViewed && <Dot />}
      <AccountType>
        <UserBadge items={authorAccountTypes} />
      </AccountType>
      {categoryIcon && (
        <Category style={{ backgroundColor: categoryIcon.color }}>
          <Icon
            name={categoryIcon.icon}
            size={categoryIcon.size ?? 26}
            color={colors.white}
            style={categoryIcon.isMirrored && { transform: [{ scaleX: -1 }] }}
          />
        </Category>
      )}
    </View>
  );
}

const Dot = styled(NotifyDot)({ position: 'absolute', top: 0, left: 0 });
const AccountType = styled(View)({ position: 'absolute', top: -2, right: -2 });
const Category = styled(View)({
  position: 'absolute',
  right: -8,
  bottom: -6,
  width: BADGE_SIZE,
  height: BADGE_SIZE,
  borderRadius: BADGE_SIZE / 2,
  alignItems: 'center',
  justifyContent: 'center',
});
