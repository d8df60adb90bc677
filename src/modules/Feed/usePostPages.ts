import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import type { Post } from '@/model/records';
import { fetchUpdates, type PostsPage } from '@/modules/Posts/fetchers';
import type { PageRequest } from '@/shared/lists/dataSource';
import { domainActionCreators } from '@/store/domain';
import { generateList } from '@/store/domain/lists';
import { toProfileFormat } from '@/store/domain/profiles';
import { useAppStore } from '@/store/hooks';

type Posts = Readonly<Record<string, Post>>;

interface Inputs {
  namespace: string;
  feed?: string;
  fetchPosts: (request: PageRequest) => Promise<PostsPage>;
  getPinnedPosts?: () => Promise<PostsPage>;
  /** The page size. */
  limit: number;
  countShown: () => number;
}

/** Fetches the pages of a post list. The posts go into the store, and the list gets their ids. */
export function usePostPages({ namespace, feed, fetchPosts, getPinnedPosts, limit, countShown }: Inputs) {
  const { dispatch, getState } = useAppStore();

  function add(posts: Readonly<Record<string, Partial<Post>>> = {}): void {
    const authors = Object.values(posts).flatMap(({ ownerId, ...post }) =>
      ownerId ? [{ ...toProfileFormat(ownerId, post), _id: ownerId }] : [],
    );
    dispatch(domainActionCreators.post.updatePosts(posts, namespace));
    // A post has only a summary of its author, which must not replace a profile that the store has.
    dispatch(domainActionCreators.profile.updateProfilesList(authors, namespace, { canUpdate: false }));
  }

  async function addPage(page: Promise<PostsPage>): Promise<PostsPage> {
    const { entities } = (await page) ?? {};
    if (entities) add(entities);
    return page;
  }

  return {
    fetchLatest: (before: number | undefined) => addPage(fetchPosts({ before, limit })),

    onLoadMore(request: PageRequest = {}) {
      if (request.after) {
        const totalPosts = countShown() + limit;
        Analytics.logEvent(Prefixes.FEED)
          .paginate()
          .sendWithParameters({
            userId: getCurrentUserId(),
            feed: namespace,
            page: Math.floor(1 + totalPosts / limit),
            totalPosts,
          });
      }
      return addPage(fetchPosts({ ...request, limit }));
    },

    fetchUpdates(keys: readonly string[]) {
      const known = generateList(keys, getState().domain.posts);
      return addPage(fetchUpdates(known.filter((post): post is Post => post.data !== undefined)));
    },

    getPinnedItems: getPinnedPosts && (() => addPage(getPinnedPosts())),

    onFetchBuffer: (before: number | undefined) => fetchPosts({ before, limit }),

    onAddBuffer(entities: Readonly<Record<string, unknown>>) {
      const { posts } = getState().domain;
      // These posts were buffered. The store's copy is newer if a post has arrived in another way meanwhile.
      const waited = Object.entries(entities as Posts).map(([id, post]) => [id, posts[id]?.data ? {} : post]);
      add(Object.fromEntries(waited));
      Analytics.logEvent(Prefixes.FEED)
        .buffer_render()
        .sendWithParameters({ userId: getCurrentUserId(), bufferSize: waited.length, feed });
    },

    onRemoveKeys: (subscriber: string, keys?: readonly string[]) =>
      void dispatch(domainActionCreators.removePosts(subscriber, keys)),
  };
}
