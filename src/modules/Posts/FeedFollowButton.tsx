/*
 * Renders a text link that follows a rider and vanishes once the user follows them. The state and
 * the action both come from useFollowButton, so this component keeps none of its own.
 */
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { Touchable } from '@/shared/components/Touchable';
import { type ScreenName, useFollowButton } from '@/shared/profile/useFollowButton';
import { styled } from '@/shared/theme/styled';
import { OverpassBold } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';

interface FeedFollowButtonProps {
  profileId: string;
  username?: string;
  screenName: ScreenName;
  disabled?: boolean;
}

/** The follow link beside a rider's name, shown only for riders whom the user doesn't follow. */
export function FeedFollowButton({ profileId, username, screenName, disabled }: FeedFollowButtonProps) {
  const { isFollowing, press } = useFollowButton(profileId, screenName);
  if (isFollowing) return null;
  const title = I18n.t('client.postScreen.followButtonTitle');
  // The separator belongs to the visible text only. The accessibility label is built from the
  // title and the name.
  const text = `${I18n.t('client.postScreen.followButtonSeparator')}${title}`;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={withName(title, username)}
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={() => {
        press();
        // A successful press can remove this link while the finger is still near it, so further
        // taps are blocked right after.
        blockDoubleTap();
      }}
    >
      <LinkText numberOfLines={1}>{text}</LinkText>
    </Touchable>
  );
}

const LinkText = styled(OverpassBold)((theme) => ({
  fontSize: 13,
  lineHeight: 15,
  color: theme.textButtonPrimary,
}));
/**
 * Adds 12 + 12 to the line height of 15, which makes 39 points. The left side gets less because
 * the name there is a link too.
 */
const HIT_SLOP = { top: 12, bottom: 12, left: 4, right: 12 };
