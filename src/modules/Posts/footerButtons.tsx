/*
 * Draws the like, comment and share buttons of a post. Counts and the liked state come in through
 * props, and presses go out through callbacks, so the parent has to pass new values after a press.
 * Liking has two touch targets, the icon and the count, whereas the comment icon and its count
 * share one. `disabled` dims the icons and blocks their presses, but the count of likes still
 * opens its list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { LightView } from '@/platform/lightViews';
import { pressedBySpace } from '@/platform/spaceKey';
import { IconTouchArea, TouchArea } from '@/shared/components/touchAreas';
import { CommentIcon, LikeIcon, ShareIcon } from '@/shared/icons/fixedIcons';
import { styled } from '@/shared/theme/styled';
import { withName } from '@/shared/utilities/names';
import { CappedStat } from './CappedStat';

interface FooterButtonProps {
  authorName?: string;
  disabled?: boolean;
}

interface LikeButtonProps extends FooterButtonProps {
  /**
   * Used for the test id only. The callbacks don't receive it, so they must know their post
   * already.
   */
  activityId?: string;
  likedByMe?: boolean;
  likeCount?: number;
  toggleLike: () => void;
  navigateToLikes: () => void;
}

/** The like button of a post. The count beside it opens the list of likes. */
export function ActivityLikeButton(props: LikeButtonProps) {
  const { activityId = '', likedByMe = false, likeCount = 0, disabled, toggleLike, navigateToLikes } = props;
  // Once there was a like, the count stays, as "0" too.
  const [wasLiked, setWasLiked] = useState(likeCount > 0);
  // Setting state during the render makes React render again before it paints, and `!wasLiked`
  // keeps that from looping. A post that goes from 0 likes to 1 and back shows "0" at the end; one
  // that has had none since mounting shows no count.
  if (likeCount && !wasLiked) setWasLiked(true);
  return (
    <Pair>
      <IconTouchArea
        testID={`like-btn-${activityId}`}
        accessibilityRole="checkbox"
        aria-checked={likedByMe}
        accessibilityLabel={withName(I18n.t('client.newsFeedTab.postButtons.like'), props.authorName)}
        disabled={disabled}
        onPress={toggleLike}
        style={disabled && disabledStyle}
        {...(!disabled && pressedBySpace(toggleLike))}
      >
        <LikeIcon active={likedByMe} />
      </IconTouchArea>
      {wasLiked && (
        <Count
          accessibilityRole="link"
          accessibilityLabel={`${I18n.t('client.likesScreen.title')}: ${likeCount}`}
          hitSlop={BESIDE_COUNT}
          onPress={navigateToLikes}
        >
          <CappedStat count={likeCount} />
        </Count>
      )}
    </Pair>
  );
}

interface CommentButtonProps extends FooterButtonProps {
  commentCount?: number;
  navigateToComments: () => void;
}

/**
 * With comments the area is at least 44 + 34 = 78 wide. For 0 or a missing count it keeps its
 * minimum of 44, and the label says 0.
 */
export const ActivityCommentButton = ({ commentCount, disabled, navigateToComments }: CommentButtonProps) => (
  <CommentArea
    accessibilityRole="link"
    accessibilityLabel={`${I18n.t('client.commentsScreen.title')}: ${commentCount ?? 0}`}
    disabled={disabled}
    onPress={navigateToComments}
    style={Boolean(commentCount) && { minWidth: 44 + COUNT_WIDTH }}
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

/**
 * These constants may stand below the components because they are read only when a component
 * renders, after the module has run.
 */
const disabledStyle = { opacity: 0.5 };
const Pair = styled(View)({ flexDirection: 'row' });
/**
 * Widens the touch target of the count without moving anything: 5 + 34 + 5 = 44, the same as the
 * minimum of `CommentArea`.
 */
const BESIDE_COUNT = { left: 5, right: 5 };
/** With the space beside it, as wide as a thumb. */
const COUNT_WIDTH = 34;
/**
 * A minimum, so a longer count can still widen it.
 */
const Count = styled(TouchArea)({ minWidth: COUNT_WIDTH });
const CommentArea = styled(TouchArea)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'flex-start',
  minWidth: 44,
});
