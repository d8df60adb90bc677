/*
 * Shows the comment thread of one post. The route's params name the post, `useFetchPost` supplies
 * its record, and the thread is drawn once that record is visible, for a club's post behind a
 * permission check. The thread joins the recent likes, the comment list and a save function bound
 * to the owner and type in the record, not to those in the params. Unless the route is read-only,
 * the header gets a menu that leads to the post itself.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { PostType } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import type { Post } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { useSuppressor } from '@/modules/Notifications/useSuppressor';
import { ClubGatedContent } from '@/shared/clubs/ClubGatedContent';
import { useVisitClub } from '@/shared/clubs/useVisitClub';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { MoreButton } from '@/shared/components/MoreButton';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { TertiaryNavItem } from '@/shared/components/TertiaryNavItem';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { Title5 } from '@/shared/typography';
import { isClubPost } from '@/shared/utilities/content';
import { getPostTypeName } from '@/shared/utilities/names';
import { StackedLikeAvatars } from '../likes/StackedLikeAvatars';
import { postOwner } from '../postOwner';
import { useFetchPost } from '../useFetchPost';
import { useFetchRecentLikes } from '../useFetchRecentLikes';
import { CommentsScreen } from './CommentsScreen';
import { PostComments } from './PostComments';
import { useSaveComment } from './useSaveComment';

type PostCommentsScreenProps = NativeStackScreenProps<SignedInParams, 'Comments'>;

/** The comments on a post. */
export function PostCommentsScreen({ route: { params }, navigation }: PostCommentsScreenProps) {
  const { postId, postType, ownerId, readOnly = false } = params;
  useSuppressor([`${ChannelDomains.comments}-${postId}`]);

  // A layout effect sets the header before the screen is painted, so the button doesn't pop in
  // afterwards.
  useLayoutEffect(() => {
    if (readOnly) return;
    // An activity has a details screen of its own, which takes the post's id as `activityId`. The
    // other types share one route that also needs the owner and the type.
    const visit = () =>
      postType === PostType.Activity
        ? navigation.navigate(SignedInRoutes.ActivityDetails, { activityId: postId })
        : navigation.navigate(SignedInRoutes.Post, { postId, ownerId, postType });
    const display = I18n.t('client.commentsScreen.visitPostLabel', { postType: getPostTypeName(postType) });
    const open = () => void openDynamicActionSheet({ options: [{ display, handler: visit }] });
    navigation.setOptions({ headerRight: () => <MoreButton onPress={open} /> });
  }, [navigation, readOnly, postId, ownerId, postType]);

  return (
    <ThemedBackground>
      {/* When a push message opens another thread here, the key resets the input. */}
      <LoadedThread key={`${postId} ${params.anchor}`} {...params} />
    </ThemedBackground>
  );
}

/** The owner is read from the post, since a link may be wrong about it. */
function LoadedThread({ postId, postType, ...thread }: SignedInParams['Comments']) {
  // `postType` from the route only labels an error here. The rest of the params goes on to the
  // thread.
  const { post, visiblePost, loading, error, fetch } = useFetchPost(postId);
  const profileId = useMyProfileId();
  // The spinner is for a first load only. While a stored post is fetched again, the thread stays
  // mounted and so does its input.
  if (loading && !post.data) return <CenteredSpinner />;
  // By the time that a slow request fails, the rider may be writing a comment on the stored post.
  if (error && !visiblePost)
    return <ResponseError domain={getPostTypeName(postType)} error={error} onReload={fetch} />;
  // Also reached during a load if the store has the post's data but `visiblePost` is empty.
  if (!visiblePost) return <NotFoundBanner message={I18n.t('client.commentsScreen.postNotFound')} />;
  // For a club's post this is the club's id, and it is passed on as `clubId`.
  const { locationId } = visiblePost;
  if (!isClubPost(visiblePost.data.type) || !locationId) return <Thread post={visiblePost} {...thread} />;
  return (
    <ClubGatedContent
      clubId={locationId}
      profileId={profileId}
      permissionsCheck={[Permissions.readPost]}
      render={() => <Thread post={visiblePost} {...thread} />}
      loadingComponent={() => <DatabaseLoading />}
      permissionDeniedComponent={() => <MembersOnly clubId={locationId} />}
    />
  );
}

/**
 * `ownerId` is left out, although the spread params still carry it at runtime, so that `Thread`
 * can't use it by mistake.
 */
type ThreadProps = { post: Post } & Omit<SignedInParams['Comments'], 'postId' | 'postType' | 'ownerId'>;

function Thread({ post, data, readOnly, anchor, origin, viewedCommentPreview }: ThreadProps) {
  const recentLikes = useFetchRecentLikes(post.id, logger.error);
  const save = useSaveComment(
    { ownerId: postOwner(post), type: post.data.type },
    origin,
    viewedCommentPreview,
  );
  // `threadType` is "post" for activities too; the finer type travels in `saveComment`.
  return (
    <CommentsScreen threadId={post.id} threadType="post" initData={data} saveComment={save}>
      <StackedLikeAvatars profileRefs={recentLikes} count={post.likeCount} postId={post.id} />
      <PostComments postId={post.id} readOnly={readOnly} anchor={anchor} />
    </CommentsScreen>
  );
}

/**
 * Takes the place of the whole thread, input included, when the gate denies the permission, and
 * offers the way to the club.
 */
function MembersOnly({ clubId }: { clubId: string }) {
  const visitClub = useVisitClub(clubId);
  return (
    <>
      <NotFoundBanner inline message={I18n.t('client.commentsScreen.notAllowedMessage')} />
      <TertiaryNavItem onPress={visitClub}>
        <Title5 textTransform="uppercase">{I18n.t('client.clubs.commentScreenPrivateCallout')}</Title5>
      </TertiaryNavItem>
    </>
  );
}
