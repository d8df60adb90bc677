/*
 * Connects the shared post list to the requests for one home feed. The following feed is fetched
 * by the rider's profile id and has no pinned posts; the others are fetched by the feed's name.
 * Riders can unpin only their own posts, and nobody can pin one here.
 */
import { NamedFeeds } from '@/model/entities';
import { PinActions } from '@/modules/Posts/postItemProps';
import { filterOptimistic, type HomeFeed } from './homeFeeds';
import { PostList, type PostListProps } from './PostList';
import { fetchHomePage, fetchPinnedHomePosts } from './prefetchFeed';

interface FeedProps extends Omit<PostListProps, 'fetchPosts' | 'getPinnedPosts' | 'filterOptimistic'> {
  feed: Exclude<HomeFeed, NamedFeeds.LOCAL>;
  profileId: string;
}

/** A home feed that is the same wherever the rider lives. */
export function Feed({ feed, profileId, ...list }: FeedProps) {
  const isFollowing = feed === NamedFeeds.FOLLOWING;
  return (
    <PostList
      {...list}
      feed={feed}
      fetchPosts={(request) => fetchHomePage(isFollowing ? profileId : feed, request)}
      getPinnedPosts={isFollowing ? undefined : fetchPinnedHomePosts}
      getPinAction={({ ownerId }, isPinned) => (isPinned && ownerId === profileId ? PinActions.UNPIN : null)}
      filterOptimistic={filterOptimistic(feed)}
    />
  );
}
