import { StyleSheet } from 'react-native';
import { Permissions } from '@/model/community';
import { NamedFeeds } from '@/model/entities';
import type { Club } from '@/model/records';
import { PostList, type PostListProps } from '@/modules/Feed/PostList';
import { fetchClubPosts, fetchPinnedClubPosts } from '@/modules/Posts/fetchers';
import { PinActions } from '@/modules/Posts/postItemProps';
import { spacing } from '@/shared/theme/sizes';

interface ClubFeedProps extends Pick<PostListProps, 'ListHeaderComponent' | 'onScroll'> {
  club: Club;
  isMember: boolean;
  /** What the rider may do in the club. */
  permissions: readonly string[];
}

/** The club's posts. The list keeps its posts and scroll position when the rider joins the club. */
export function ClubFeed({ club, isMember, permissions, ...list }: ClubFeedProps) {
  const clubId = club._id;
  const canPin = permissions.includes(Permissions.pinPost);
  return (
    <PostList
      {...list}
      active
      namespace={`clubs:${clubId}:posts`}
      feed={NamedFeeds.CLUB}
      fetchPosts={(request) => fetchClubPosts(clubId, request)}
      getPinnedPosts={() => fetchPinnedClubPosts(clubId)}
      filterOptimistic={(post) => post.locationId === clubId}
      readOnly={club.archived}
      disableSharing={club.isPrivate}
      isMember={isMember}
      canModeratePost={permissions.includes(Permissions.removeUserPost)}
      getPinAction={(_, isPinned) => {
        if (!canPin) return null;
        return isPinned ? PinActions.UNPIN : PinActions.PIN;
      }}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // Room for the floating button below the last post.
  content: { paddingBottom: spacing(10) },
});
