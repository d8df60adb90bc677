import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { getCurrentUserId } from '@/core/currentUserId';
import type { Post } from '@/model/records';
import type { PostsPage } from '@/modules/Posts/fetchers';
import { isViewable } from '@/modules/Posts/isViewable';
import { PostsOnScreen, PostsOnScreenContext } from '@/modules/Posts/postsOnScreen';
import { OptimisticallyRenderedPostTypes } from '@/modules/Posts/postsSlice';
import type { PageRequest } from '@/shared/lists/dataSource';
import { ListContainer, type ListContainerProps } from '@/shared/lists/ListContainer';
import { concat } from '@/store/domain/keyLists';
import { getPost } from '@/store/domain/posts';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { PostRow, type PostRowOptions } from './PostRow';
import { countNewer, injectRivers, type RiverSlot, useRivers, withRiver } from './rivers/rivers';
import { usePostPages } from './usePostPages';

/** A post in the list. Its row reads the rest from the store. */
interface ListedPost {
  readonly id: string;
}

type ListOptions = Omit<
  ListContainerProps<ListedPost | RiverSlot>,
  | 'getItems'
  | 'renderItem'
  | 'keyExtractor'
  | 'optimisticKeys'
  | 'viewabilityConfigCallbackPairs'
  | keyof ReturnType<typeof usePostPages>
>;

export interface PostListProps extends ListOptions, PostRowOptions {
  /** The list's name in the feed slice. */
  namespace: string;
  /** The feed's name; the list's, if absent. */
  feed?: string;
  fetchPosts: (request: PageRequest) => Promise<PostsPage>;
  getPinnedPosts?: () => Promise<PostsPage>;
  /** The page size. */
  limit?: number;
  /** Whether to poll for newer posts and offer them. */
  bufferEnabled?: boolean;
  /** Which of the posts just saved on this device belong in this list. None, if absent. */
  filterOptimistic?: (post: Post) => boolean;
}

/** A paginated list of posts: the rider's own new ones first, then the pinned ones, then all others. */
export function PostList({
  namespace,
  feed,
  fetchPosts,
  getPinnedPosts,
  limit = 50,
  bufferEnabled = true,
  bufferBtnText = 'New Posts',
  filterOptimistic,
  onManualRefresh,
  active,
  readOnly,
  disableSharing,
  isMember,
  canModeratePost,
  getPinAction,
  renderItem,
  ...list
}: PostListProps) {
  const { getState } = useAppStore();
  const rivers = useRivers();
  const [toListedPost] = useState(createPostCache);
  const { inViewport, onScreen, viewability } = usePostsOnScreen();
  const ownNewIds = useOwnNewPosts(namespace, filterOptimistic);
  const permittedIds = usePermittedPosts(namespace, ownNewIds);
  const feedName = feed ?? namespace;
  // They load their own content, so the first posts come before them.
  const areRiversReady = Boolean(active) && permittedIds.length > 2;

  type Keys = readonly string[] | undefined;
  const getItems = (keys: Keys, own: Keys, pinned: Keys, loadedAt?: number | null) => {
    const permitted = new Set(permittedIds);
    const ids = concat(concat(own, pinned), keys).filter((id) => permitted.has(id));
    const newerCount = countNewer(namespace, loadedAt ?? 0, ids);
    return injectRivers(rivers, newerCount)(ids.map(toListedPost));
  };
  const pages = usePostPages({
    namespace,
    feed,
    fetchPosts,
    getPinnedPosts,
    limit,
    countItems: () => {
      const { keys, pinnedKeys, lastRefreshedAt } = getState().feed[namespace] ?? {};
      return getItems(keys, ownNewIds, pinnedKeys, lastRefreshedAt).length;
    },
  });

  return (
    <PostsOnScreenContext value={onScreen}>
      <ListContainer
        // A post with a picture fills most of a screen. The list renders more posts at once where they fit.
        initialNumToRender={2}
        {...list}
        {...pages}
        namespace={namespace}
        active={active}
        bufferBtnText={bufferBtnText}
        onFetchBuffer={bufferEnabled ? pages.onFetchBuffer : undefined}
        optimisticKeys={ownNewIds}
        getItems={getItems}
        renderItem={withRiver(areRiversReady, feedName, ({ item, index }) => (
          <PostRow
            id={item.id}
            index={index}
            namespace={namespace}
            feed={feedName}
            postsInViewport={inViewport}
            active={active}
            readOnly={readOnly}
            disableSharing={disableSharing}
            isMember={isMember}
            canModeratePost={canModeratePost}
            getPinAction={getPinAction}
            renderItem={renderItem}
          />
        ))}
        viewabilityConfigCallbackPairs={viewability}
        onManualRefresh={() => {
          Analytics.logEvent(Prefixes.FEED)
            .refresh()
            .sendWithParameters({ userId: getCurrentUserId(), feed });
          onManualRefresh?.();
        }}
      />
    </PostsOnScreenContext>
  );
}

/** Keeps one object per post, so that rows are not rendered again when posts are added or removed. */
function createPostCache(): (id: string) => ListedPost {
  const listed = new Map<string, ListedPost>();
  return (id) => {
    const post = listed.get(id) ?? { id };
    listed.set(id, post);
    return post;
  };
}

/** A post that is scrolled past within this time loads no video. In milliseconds. */
const MIN_VIEW_MS = 100;

/** Tracks which posts are visible enough to start their video, and which are visible at all. */
function usePostsOnScreen() {
  const config = useConfig();
  // React Native's lists don't allow a change of this prop.
  const [posts] = useState(() => {
    const inViewport = new PostsOnScreen();
    const onScreen = new PostsOnScreen();
    const autoplay = {
      waitForInteraction: false,
      viewAreaCoveragePercentThreshold: config.VIDEO_AUTOPLAY_AT_AREA_COVERAGE_PERCENT,
      minimumViewTime: config.VIDEO_MINIMUM_VIEW_TIME_BEFORE_AUTOPLAY_MS,
    };
    const anyPart = { itemVisiblePercentThreshold: 0, minimumViewTime: MIN_VIEW_MS };
    const viewability = [
      { viewabilityConfig: autoplay, onViewableItemsChanged: inViewport.update },
      { viewabilityConfig: anyPart, onViewableItemsChanged: onScreen.update },
    ];
    return { inViewport, onScreen, viewability };
  });
  return posts;
}

/** Posts saved on this device since the list was last loaded: the list's pages don't contain them yet. */
const useOwnNewPosts = (
  namespace: string,
  belongsHere: PostListProps['filterOptimistic'],
): readonly string[] =>
  useAppSelector((state) => {
    if (!belongsHere) return [];
    const refreshedAt = state.feed[namespace]?.lastRefreshedAt ?? 0;
    return OptimisticallyRenderedPostTypes.flatMap((type) => state.optimistic[type] ?? []).filter((id) => {
      const post = getPost(state, id);
      return post.data && !(post.publishedAt && post.publishedAt <= refreshedAt) && belongsHere(post);
    });
  }, shallowEqual);

/**
 * The posts of the list that this rider may see. The array stays the same until its content changes, so that the list
 * is not rendered again.
 */
const usePermittedPosts = (namespace: string, ownNewIds: readonly string[]): readonly string[] =>
  useAppSelector((state) => {
    const { keys, pinnedKeys = [] } = state.feed[namespace] ?? {};
    return concat([...ownNewIds, ...pinnedKeys], keys).filter((id) =>
      isViewable(state.myProfile._id, getPost(state, id)),
    );
  }, shallowEqual);
