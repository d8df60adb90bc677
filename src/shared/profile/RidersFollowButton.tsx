import { TextButton } from '@/shared/components/buttons';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withName } from '@/shared/utilities/names';
import { ScreenName, useFollowButton } from './useFollowButton';

interface RidersFollowButtonProps {
  profileId: string;
  username: string;
  /** Gets the state before the tap. */
  onFollow?: (tap: { isFollowing: boolean; profileId: string }) => void;
}

/** Follows or unfollows a rider in a list. */
export function RidersFollowButton({ profileId, username, onFollow }: RidersFollowButtonProps) {
  const { textHint, textButtonSecondary } = useTheme();
  const { isFollowing, title, press } = useFollowButton(profileId, ScreenName.RIDER);
  return (
    <TextButton
      size="sm"
      title={title}
      accessibilityLabel={withName(title, username)}
      color={isFollowing ? textButtonSecondary : textHint}
      viewStyles={{ paddingRight: 0 }}
      onPress={() => {
        press();
        onFollow?.({ isFollowing, profileId });
      }}
    />
  );
}
