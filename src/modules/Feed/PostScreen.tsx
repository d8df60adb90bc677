import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { PostType } from '@/model/entities';
import type { Club, Post } from '@/model/records';
import { MediaAutoplayBehaviour } from '@/modules/Posts/media/mediaOfPost';
import { PostItem } from '@/modules/Posts/PostItem';
import { useFetchPost } from '@/modules/Posts/useFetchPost';
import { FeedActivity } from '@/modules/Tracking/FeedActivity';
import { databasePath } from '@/platform/realtimeDatabase';
import { ClubGatedContent } from '@/shared/clubs/ClubGatedContent';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { isClubPost } from '@/shared/utilities/content';
import { getPostTypeName } from '@/shared/utilities/names';
import { withFirebase } from '@/shared/withFirebase';
import { useAppSelector } from '@/store/hooks';
import { ClubCallout } from './ClubCallout';
import { useEditPost } from './useEditPost';

type PostScreenProps = NativeStackScreenProps<SignedInParams, 'Post'>;

/** One post on a page of its own, as links and push messages open it. */
export const PostScreen = ({ route: { params } }: PostScreenProps) => (
  <ThemedBackground>
    <LoadedPost {...params} />
  </ThemedBackground>
);

/**
 * Owner and type are read from the post, since a link may be wrong about them. The link's values only serve the
 * messages that are shown while there is no post.
 */
function LoadedPost({ postId, postType, club }: SignedInParams['Post']) {
  const { post, visiblePost, loading, error, fetch } = useFetchPost(postId);
  if (loading) return <CenteredSpinner />;
  if (error) return <ResponseError domain={getPostTypeName(postType)} error={error} onReload={fetch} />;
  if (!visiblePost) return <NotFound type={post.data?.type ?? postType} />;
  if (!isClubPost(visiblePost.data.type)) return <Page post={visiblePost} />;
  // A push message may describe the club without its id, or not at all.
  const fallbackClub = club?.name ? { ...club, _id: visiblePost.locationId ?? '' } : undefined;
  return <ClubPost post={visiblePost} fallbackClub={fallbackClub} />;
}

interface ClubPostProps {
  post: Post;
  /** The club as a push message describes it, for when its record can't be read. */
  fallbackClub?: Club;
}

const ClubPost = withFirebase<ClubPostProps, 'found', Club | null>(({ post }) => ({
  ref: databasePath('clubs', 'directory', post.locationId),
  dataOnly: true,
  loader: <DatabaseLoading />,
  propName: 'found',
}))(({ post, fallbackClub, found: storedClub }) => {
  const profileId = useMyProfileId();
  const club = storedClub ?? fallbackClub;
  if (!club) return <NotFound type={post.data.type} />;
  const postedIn = (
    <ClubCallout club={club} text={I18n.t('client.clubs.postScreenClubsList', { club: club.name })} />
  );
  if (!club.isPrivate) return <Page post={post} header={postedIn} />;
  return (
    <ClubGatedContent
      clubId={club._id}
      profileId={profileId}
      permissionsCheck={[Permissions.readPost]}
      render={() => <Page post={post} header={postedIn} disableSharing />}
      loadingComponent={() => <DatabaseLoading />}
      permissionDeniedComponent={() => (
        <>
          <NotFoundBanner inline message={I18n.t('client.postScreen.notAllowedMessage')} />
          <ClubCallout
            club={club}
            text={I18n.t('client.clubs.postScreenPrivateCallout', { club: club.name })}
          />
        </>
      )}
    />
  );
});

const NotFound = ({ type }: { type?: PostType }) => (
  <NotFoundBanner
    message={I18n.t('client.postScreen.notFoundMessage', { postType: getPostTypeName(type, false) })}
  />
);

interface PageProps {
  post: Post;
  header?: ReactNode;
  disableSharing?: boolean;
}

const Page = ({ header, ...item }: PageProps) => (
  <ScrollView>
    {header}
    <Item {...item} />
  </ScrollView>
);

function Item({ post, disableSharing = false }: Omit<PageProps, 'header'>) {
  const edit = useEditPost();
  const autoplays = useAppSelector((state) => state.settings.videoAutoplay);
  switch (post.data.type) {
    case PostType.Post:
    case PostType.ClubPost:
    case PostType.Event:
      return (
        <PostItem
          item={post}
          inViewport
          disableSharing={disableSharing}
          feed="post_screen"
          mediaAutoplay={autoplays ? MediaAutoplayBehaviour.ON : MediaAutoplayBehaviour.OFF}
          onEditPost={edit}
        />
      );
    case PostType.Activity:
      return <FeedActivity item={post} />;
    default:
      post.data.type satisfies PostType.Ride | PostType.ClubRide;
      logger.warn(`Render Error: ${post.data.type} is an unsupported switch case`);
      return null;
  }
}
