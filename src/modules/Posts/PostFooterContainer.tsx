/*
 * Connects the buttons below a post to likes, navigation and sharing. Each handler also tells the
 * parent through onEngage what the rider did. The counts and the like state are read from the post
 * on each render, and the bar holds no state.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { PostAttachmentTypes } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { Post } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { LoadingIcon } from '@/shared/components/LoadingIcon';
import { styled } from '@/shared/theme/styled';
import { ActivityCommentButton, ActivityLikeButton, ActivityShareButton } from './footerButtons';
import { postOwner } from './postOwner';
import { useToggleLike } from './useToggleLike';

interface PostFooterProps {
  post: Post;
  /** Whether likes and comments can be read but not added. */
  readOnly?: boolean;
  /**
   * The share button needs this and onShare together.
   */
  canShare?: boolean;
  /** Shows its own errors. */
  onShare?: () => Promise<unknown>;
  onEngage: (type: EngagementTypes) => void;
}

/** The bar below a post: likes, comments, sharing. */
export function PostFooterContainer({ post, readOnly, canShare, onShare, onEngage }: PostFooterProps) {
  const navigation = useNavigation();
  const toggleLike = useToggleLike();
  const { id: postId, authorName, commentCount, attachments } = post;
  const postType = post.data.type;
  const ownerId = postOwner(post);

  // Reported only if toggleLike returns a truthy result, unlike the other handlers, which report
  // first and then act.
  const like = () => {
    if (toggleLike(post)) onEngage(EngagementTypes.POST_LIKE);
  };
  const openLikes = () => {
    onEngage(EngagementTypes.POST_NAV_LIKES);
    navigation.navigate(SignedInRoutes.Likes, { postId });
  };
  // The comments screen gets what it needs from the post as parameters. viewedCommentPreview is
  // true if at least one attachment is a comment preview, and undefined if the post has no
  // attachments.
  const openComments = () => {
    onEngage(EngagementTypes.POST_NAV_COMMENTS);
    navigation.navigate(SignedInRoutes.Comments, {
      postId,
      ownerId,
      authorName,
      postType,
      readOnly,
      viewedCommentPreview: attachments?.some(
        ({ contentType }) => contentType === PostAttachmentTypes.comment_preview,
      ),
    });
  };
  // Returns the promise of onShare so that LoadingIcon can follow it. The resolved promise covers
  // a missing onShare.
  const share = () => {
    onEngage(EngagementTypes.POST_SHARE);
    return onShare?.() ?? Promise.resolve();
  };

  // In a read-only post, comments stay open for reading: with 3 comments the button works, with 0
  // or no count it is disabled. Likes and sharing are disabled in either case.
  return (
    <ActivityItemBar>
      <ActivityLikeButton
        activityId={postId}
        authorName={authorName}
        likedByMe={post.likedByMe}
        likeCount={post.likeCount}
        disabled={readOnly}
        toggleLike={like}
        navigateToLikes={openLikes}
      />
      <ActivityCommentButton
        commentCount={commentCount}
        disabled={readOnly && !commentCount}
        navigateToComments={openComments}
      />
      {canShare && onShare && (
        <LoadingIcon onPress={share}>
          {(start) => <ActivityShareButton authorName={authorName} disabled={readOnly} onPress={start} />}
        </LoadingIcon>
      )}
    </ActivityItemBar>
  );
}

/**
 * The negative margin moves the bar 4 points up over the content above, and zIndex keeps it in
 * front there.
 */
const ActivityItemBar = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  marginTop: -4,
  zIndex: 1,
});
