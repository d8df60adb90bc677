import { View } from 'react-native';
import type { AccountTypeKeys } from '@/model/community';
import { useAccountType, useAccountUsernameStyle } from '@/shared/profile/accountTypes';
import { ProfileLink } from '@/shared/profile/ProfileLink';
import { UserBadge } from '@/shared/profile/UserBadge';
import type { ScreenName } from '@/shared/profile/useFollowButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBold } from '@/shared/typography';
import { FeedFollowButton } from './FeedFollowButton';

interface InteractiveUsernameProps {
  profileId: string;
  username?: string;
  accountTypes?: readonly AccountTypeKeys[];
  screenName: ScreenName;
  /** Adds a follow link for riders whom the user doesn't follow. */
  followButtonVisible?: boolean;
  /** Disables the follow link. */
  disabled?: boolean;
}

/**
 * A rider's name with a link to their profile, their badge and a follow link. A long name is truncated to leave room
 * for both.
 */
export function InteractiveUsername({
  profileId,
  username,
  accountTypes,
  screenName,
  followButtonVisible,
  disabled,
}: InteractiveUsernameProps) {
  const badge = useAccountType(accountTypes);
  return (
    <Line>
      <ProfileLink profileId={profileId} style={shrinking}>
        <Name numberOfLines={1} style={useAccountUsernameStyle(accountTypes)}>
          {username}
        </Name>
      </ProfileLink>
      {badge && (
        <Badge>
          <UserBadge items={accountTypes} />
        </Badge>
      )}
      {followButtonVisible && (
        <FeedFollowButton
          profileId={profileId}
          username={username}
          screenName={screenName}
          disabled={disabled}
        />
      )}
    </Line>
  );
}

const shrinking = { flexShrink: 1, marginRight: spacing(0.5) };
const Line = styled(View)({ flexDirection: 'row', alignItems: 'baseline', gap: spacing(0.5) });
const Badge = styled(View)({ alignSelf: 'center' });
/** As high as the follow link, so that the line keeps its height when the link disappears. */
const Name = styled(InterstateBold)({ fontSize: 17, lineHeight: 24 });
