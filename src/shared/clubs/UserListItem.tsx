import { useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import type { ClubUser } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { UserAvatar } from '@/shared/components/avatars';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { LabelSmall, Title4 } from '@/shared/typography';

export interface UserListItemProps<User extends ClubUser = ClubUser> {
  user: User;
  /** Stands at the row's right end, except for the owner. */
  ComponentRight?: ComponentType<{ user: User }>;
  isOwner?: boolean;
  isModerator?: boolean;
}

const texts = 'client.clubs.clubManageMembers';

/** A rider, as clubs know them, in a row that leads to the profile. */
export function UserListItem<User extends ClubUser>({
  user,
  ComponentRight,
  isOwner = false,
  isModerator = false,
}: UserListItemProps<User>) {
  const navigation = useNavigation();
  const { userId, userName, avatar } = user;
  return (
    <Row>
      <Who
        accessibilityRole="link"
        onPress={() => navigation.navigate(SignedInRoutes.Profile, { profileId: userId })}
      >
        <UserAvatar profileId={userId} source={{ uri: avatar }} />
        <Name numberOfLines={1}>{userName}</Name>
        {isOwner && <Badge>{I18n.t(`${texts}.ownerBadgeText`)}</Badge>}
        {isModerator && <Badge>{I18n.t(`${texts}.moderatorBadgeText`)}</Badge>}
      </Who>
      {ComponentRight && !isOwner && <ComponentRight user={user} />}
    </Row>
  );
}

const Row = styled(View)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  marginHorizontal: spacing(2),
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
}));
const Who = styled(Touchable)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  paddingVertical: spacing(1.5),
});
const Name = styled(Title4)({ flexShrink: 1, marginLeft: spacing(1), lineHeight: 26 });
const Badge = styled(LabelSmall)((theme) => ({
  flexShrink: 0,
  marginBottom: 0,
  color: theme.textLowContrast,
  textTransform: 'uppercase',
}));
