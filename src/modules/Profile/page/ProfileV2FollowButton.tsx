import { PathIcon } from '@/shared/icons/PathIcon';
import { ScreenName, useFollowButton } from '@/shared/profile/useFollowButton';
import { withName } from '@/shared/utilities/names';
import { HeroButton } from './HeroButton';

interface ProfileV2FollowButtonProps {
  profileId: string;
  username: string;
}

/** Follows or unfollows the rider whose profile it is on. */
export function ProfileV2FollowButton({ profileId, username }: ProfileV2FollowButtonProps) {
  const { isFollowing, title, press } = useFollowButton(profileId, ScreenName.PROFILE);
  return (
    <HeroButton
      title={title}
      accessibilityLabel={withName(title, username)}
      isHighlighted={!isFollowing}
      onPress={press}
    >
      {(color) => (
        <PathIcon path={isFollowing ? riderWithCheck : riderWithPlus} size={50} margin={6} color={color} />
      )}
    </HeroButton>
  );
}

const riderWithPlus =
  'M15,14C12.33,14 7,15.33 7,18V20H23V18C23,15.33 17.67,14 15,14M6,10V7H4V10H1V12H4V15H6V12H9V10M15,12A4,4 0 0,0 19,8A4,4 0 0,0 15,4A4,4 0 0,0 11,8A4,4 0 0,0 15,12Z';
const riderWithCheck =
  'M21.1,12.5L22.5,13.91L15.97,20.5L12.5,17L13.9,15.59L15.97,17.67L21.1,12.5M10,17L13,20H3V18C3,15.79 6.58,14 11,14L12.89,14.11L10,17M11,4A4,4 0 0,1 15,8A4,4 0 0,1 11,12A4,4 0 0,1 7,8A4,4 0 0,1 11,4Z';
