import { useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { I18n } from '@/localization';
import { LightView } from '@/platform/lightViews';
import { animate } from '@/platform/motion';
import { pressedBySpace } from '@/platform/spaceKey';
import { IconTouchArea, TouchArea } from '@/shared/components/touchAreas';
import { CommentIcon, LikeIcon, ShareIcon } from '@/shared/icons/fixedIcons';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withName } from '@/shared/utilities/names';
import { CappedStat } from './CappedStat';

interface FooterButtonProps {
  authorName?: string;
  disabled?: boolean;
}

interface LikeButtonProps extends FooterButtonProps {
  activityId?: string;
  likedByMe?: boolean;
  likeCount?: number;
  toggleLike: () => void;
  navigateToLikes: () => void;
}

/** The like button of a post. The count beside it opens the list of likes. */
export function ActivityLikeButton(props: LikeButtonProps) {
  const { activityId = '', likedByMe = false, likeCount = 0, disabled, toggleLike, navigateToLikes } = props;
  const [scale, bounce] = useBounce();
  // Once there was a like, the count stays, as "0" too.
  const [wasLiked, setWasLiked] = useState(likeCount > 0);
  if (likeCount && !wasLiked) setWasLiked(true);
  const press = () => {
    if (!likedByMe) bounce();
    toggleLike();
  };
  return (
    <Pair>
      <IconTouchArea
        testID={`like-btn-${activityId}`}
        accessibilityRole="checkbox"
        aria-checked={likedByMe}
        accessibilityLabel={withName(I18n.t('client.newsFeedTab.postButtons.like'), props.authorName)}
        disabled={disabled}
        onPress={press}
        style={disabled && disabledStyle}
        {...(!disabled && pressedBySpace(press))}
      >
        {scale ? (
          <Animated.View style={{ transform: [{ scale }] }}>
            <LikeIcon active={likedByMe} />
          </Animated.View>
        ) : (
          <LikeIcon active={likedByMe} />
        )}
      </IconTouchArea>
      {wasLiked ? (
        <Count
          accessibilityRole="link"
          accessibilityLabel={`${I18n.t('client.likesScreen.title')}: ${likeCount}`}
          onPress={navigateToLikes}
        >
          <CappedStat count={likeCount} />
        </Count>
      ) : (
        <NoCount />
      )}
    </Pair>
  );
}

/**
 * Returns an animated scale, and a function that starts its animation. The scale is created with the first one, since
 * most rows never need it.
 */
function useBounce(): [scale: Animated.Value | undefined, bounce: () => void] {
  const [scale, setScale] = useState<Animated.Value>();
  const bounce = () => {
    const next = new Animated.Value(0.6);
    setScale(next);
    animate(next, 1, 300, Easing.out(Easing.back(4)));
  };
  return [scale, bounce];
}

interface CommentButtonProps extends FooterButtonProps {
  commentCount?: number;
  navigateToComments: () => void;
}

export const ActivityCommentButton = ({ commentCount, disabled, navigateToComments }: CommentButtonProps) => (
  <CommentArea
    accessibilityRole="link"
    accessibilityLabel={`${I18n.t('client.commentsScreen.title')}: ${commentCount ?? 0}`}
    disabled={disabled}
    onPress={navigateToComments}
  >
    <LightView style={disabled && disabledStyle}>
      <CommentIcon />
    </LightView>
    <CappedStat count={commentCount} />
  </CommentArea>
);

export const ActivityShareButton = ({ onPress, ...props }: FooterButtonProps & { onPress: () => void }) => (
  <IconTouchArea
    accessibilityRole="button"
    accessibilityLabel={withName(I18n.t('client.newsFeedTab.actionSheet.share'), props.authorName)}
    disabled={props.disabled}
    onPress={onPress}
    style={props.disabled && disabledStyle}
  >
    <ShareIcon />
  </IconTouchArea>
);

const disabledStyle = { opacity: 0.5 };
const Pair = styled(View)({ flexDirection: 'row' });
/** Wide enough for most counts, so that the first like doesn't move anything. */
const Count = styled(TouchArea)({ minWidth: spacing(5), paddingRight: spacing(1) });
const NoCount = styled(View)({ width: spacing(5) });
const CommentArea = styled(TouchArea)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'flex-start',
  minWidth: 44 + spacing(5),
});
