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

export interface InteractiveUsernameProps {
  profileId: string;
  username?: string;
  accountTypes?: readonly AccountTypeKeys[];
  screenName: ScreenName;
  /** Has riders whom I don't follow be followed from here. */
  followButtonVisible?: boolean;
  /** The rider can't be followed now. */
  disabled?: boolean;
}

/** A rider's name, which opens their profile, with their badge and what follows them. A long name leaves room for both. */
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

const shrinking = { flexShrink: 1 };
const Line = styled(View)({ flexDirection: 'row', alignItems: 'baseline', gap: spacing(0.75) });
const Badge = styled(View)({ alignSelf: 'center' });
/** High enough for the link beside it: the line keeps its height when that goes. */
const Name = styled(InterstateBold)({ fontSize: 17, lineHeight: 24 });
