import { useTheme } from '@/shared/theme/ThemeProvider';
import { RiderRowButton } from './RiderRowButton';
import { ScreenName, useFollowButton } from './useFollowButton';

interface RidersFollowButtonProps {
  profileId: string;
  username: string;
  /** Gets the state before the tap. */
  onFollow?: (tap: { isFollowing: boolean; profileId: string }) => void;
}

/** Follows or unfollows a rider in a list. */
export function RidersFollowButton({ profileId, username, onFollow }: RidersFollowButtonProps) {
  const { textLowContrast, textButtonPrimary } = useTheme();
  const { isFollowing, title, press } = useFollowButton(profileId, ScreenName.RIDER);
  return (
    <RiderRowButton
      title={title}
      username={username}
      color={isFollowing ? textLowContrast : textButtonPrimary}
      onPress={() => {
        press();
        onFollow?.({ isFollowing, profileId });
      }}
    />
  );
}
