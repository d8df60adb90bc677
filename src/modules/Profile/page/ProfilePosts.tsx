import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PostType } from '@/model/entities';
import type { Post } from '@/model/records';
import { PostList } from '@/modules/Feed/PostList';
import { fetchUserPosts } from '@/modules/Posts/fetchers';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { usePictureScroll } from '@/shared/navigation/PictureHeader';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { useCoverHeight } from './Cover';
import { EmptyPostsComponent } from './emptyLists';
import { ProfileHeader, type ProfileHeaderProps } from './ProfileHeader';
import { useFetchProfile } from './useFetchProfile';

/** A rider's posts, below the profile's header. */
export function ProfilePosts({ profileId, error }: ProfileHeaderProps) {
  const isMyProfile = useIsMyProfile(profileId);
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const { username } = useProfile(profileId).profile;
  const onScroll = usePictureScroll(useCoverHeight(), (hasLeft) =>
    navigation.setOptions({ headerTitle: hasLeft ? username : undefined }),
  );
  return (
    <PostList
      active
      namespace={postsNamespace(profileId)}
      fetchPosts={(request) => fetchUserPosts(profileId, request)}
      filterOptimistic={isOwnPost(profileId, PostType.Post)}
      bufferEnabled={false}
      onManualRefresh={useFetchProfile(profileId)}
      ListHeaderComponent={<ProfileHeader profileId={profileId} error={error} />}
      ListEmptyComponent={<EmptyPostsComponent profileId={profileId} />}
      keyboardShouldPersistTaps="handled"
      onScroll={onScroll}
      coveredHeight={top + NAVIGATION_HEADER_HEIGHT}
      // The header fills the screen, so the posts below it can render later.
      initialNumToRender={1}
      // The cover begins at the screen's edge. The space at the bottom keeps the compose button from covering the last
      // post.
      contentContainerStyle={{ paddingTop: 0, paddingBottom: isMyProfile ? spacing(10) : 0 }}
    />
  );
}

/** The key of a rider's posts in the feed slice. */
export const postsNamespace = (riderId: string) => `profile:${riderId}:posts`;

/** Filters the posts that were just saved on this device: those that belong in the rider's list of this type. */
export const isOwnPost =
  (riderId: string, type: PostType) =>
  (post: Post): boolean =>
    (post.type ?? post.data.type) === type && post.ownerId === riderId;
