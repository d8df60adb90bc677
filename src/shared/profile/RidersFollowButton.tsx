import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { TextButton } from '@/shared/components/buttons';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useFollow } from './useFollow';

interface RidersFollowButtonProps {
  profileId: string;
  username: string;
  /** Gets the state from before the tap. */
  onFollow?: (tap: { isFollowing: boolean; profileId: string }) => void;
}

/** Follows a rider in a list, or no longer does. */
export function RidersFollowButton({ profileId, username, onFollow }: RidersFollowButtonProps) {
  const { textHint, textButtonSecondary } = useTheme();
  const { isFollowing, toggleFollow } = useFollow(profileId);
  const title = I18n.t(`client.profilePage.buttonBar.follow.${isFollowing ? 'inactive' : 'active'}`);
  const press = () => {
    Analytics.logEvent(isFollowing ? Prefixes.UNFOLLOW : Prefixes.FOLLOW)
      .from_rider()
      .send();
    void toggleFollow();
    onFollow?.({ isFollowing, profileId });
  };
  return (
    <TextButton
      size="sm"
      title={title}
      accessibilityLabel={`${title}: ${username}`}
      color={isFollowing ? textButtonSecondary : textHint}
      viewStyles={{ paddingRight: 0 }}
      onPress={press}
    />
  );
}
