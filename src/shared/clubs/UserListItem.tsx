/*
 * Lays out a member's name and badges inside `RiderRow`, which gets the profile, the picture and
 * the action. The caller decides about the badges, as nothing here derives them from the user.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { ClubUser } from '@/model/records';
import { RiderRow } from '@/shared/profile/RiderRow';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { LabelSmall, Title4 } from '@/shared/typography';

interface UserListItemProps {
  user: ClubUser;
  /** Shown at the row's right end. */
  action?: ReactNode;
  /**
   * Independent of `isModerator`: if both are set, both badges appear, the owner's first.
   */
  isOwner?: boolean;
  isModerator?: boolean;
}

const texts = 'client.clubs.clubManageMembers';

/** A club member in a row that opens their profile. */
export const UserListItem = ({ user, action, isOwner, isModerator }: UserListItemProps) => (
  <RiderRow profileId={user.userId} picture={user.avatar} action={action}>
    <Line>
      <Name numberOfLines={2}>{user.userName}</Name>
      {isOwner && <Badge>{I18n.t(`${texts}.ownerBadgeText`)}</Badge>}
      {isModerator && <Badge>{I18n.t(`${texts}.moderatorBadgeText`)}</Badge>}
    </Line>
  </RiderRow>
);

/** The badge moves below a long name. */
const Line = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'baseline',
  columnGap: spacing(1),
});
/**
 * Lets a long name wrap onto its second line instead of growing wider than the row.
 */
const Name = styled(Title4)({ flexShrink: 1 });
const Badge = styled(LabelSmall)((theme) => ({
  marginBottom: 0,
  color: theme.textLowContrast,
  textTransform: 'uppercase',
}));
