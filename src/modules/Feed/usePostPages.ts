/*
 * Wraps the fetchers of one list so that their posts reach the store before the caller gets the
 * page. First pages, further pages, updates and pinned posts all pass through `storePage`, which
 * hands the entities to `storePosts`. Buffered posts take a longer way: `onFetchBuffer` only
 * fetches them, and `onAddBuffer` stores them later, after comparing them with what the store
 * holds by then.
 */
import { withOwnWrites } from '@/api/ownWrites';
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

interface PostPagesOptions {
  namespace: string;
  feed?: string;
  fetchPosts: (request: PageRequest) => Promise<PostsPage>;
  getPinnedPosts?: () => Promise<PostsPage>;
  /** The page size. */
  limit: number;
  /**
   * Read when a further page is requested, so it must give the list's length at that moment.
   */
  countItems: () => number;
}

/** Fetches the pages of a post list. The posts go into the store, and the list gets their ids. */
export function usePostPages({
  namespace,
  feed,
  fetchPosts,
  getPinnedPosts,
  limit,
  countItems,
}: PostPagesOptions) {
  const { dispatch, getState } = useAppStore();

  function storePosts(posts: Readonly<Record<string, Partial<Post>>> = {}): void {
    // The owner's id becomes the profile's `_id`, and the post's other fields go through
    // `toProfileFormat`. A post without an owner, such as an emptied one from the buffer, yields
    // no author.
    const authors = Object.values(posts).flatMap(({ ownerId, ...post }) =>
      ownerId ? [{ ...toProfileFormat(ownerId, post), _id: ownerId }] : [],
    );
    dispatch(domainActionCreators.post.updatePosts(posts, namespace));
    // A post has only a summary of its author, which must not replace a profile that the store has.
    dispatch(domainActionCreators.profile.updateProfilesList(authors, namespace, { canUpdate: false }));
  }

  async function storePage(page: Promise<PostsPage>): Promise<PostsPage> {
    // A missing page or one without entities stores nothing. A failed request rejects here, before
    // any dispatch, and the caller sees the same error.
    const { entities } = (await page) ?? {};
    if (entities) storePosts(entities);
    return page;
  }

  return {
    fetchLatest: (before: number | undefined) => storePage(fetchPosts({ before, limit })),

    onLoadMore(request: PageRequest = {}) {
      // Only a request with a cursor counts as paging, so the first load is not logged.
      if (request.after) {
        const totalPosts = countItems() + limit;
        Analytics.logEvent(Prefixes.FEED)
          .paginate()
          .sendWithParameters({
            userId: getCurrentUserId(),
            feed: namespace,
            page: Math.floor(1 + totalPosts / limit),
            totalPosts,
          });
      }
      return storePage(fetchPosts({ ...request, limit }));
    },

    fetchUpdates(keys: readonly string[]) {
      // Keys whose post is not in the store are dropped, since there is no known version to
      // update.
      const known = generateList(keys, getState().domain.posts);
      return storePage(fetchUpdates(known.filter((post): post is Post => post.data !== undefined)));
    },

    getPinnedItems: getPinnedPosts && (() => storePage(getPinnedPosts())),

    // Skips `storePage` on purpose: these posts must not show up in the store until `onAddBuffer`
    // runs.
    onFetchBuffer: (before: number | undefined) => fetchPosts({ before, limit }),

    onAddBuffer(entities: Readonly<Record<string, unknown>>) {
      const buffered = Object.entries(entities as Posts);
      const { posts } = getState().domain;
      // They may be from before the rider's own changes and deletions.
      const current = buffered.map(([id, post]) => [id, posts[id]?.isDeleted ? {} : withOwnWrites(post)]);
      storePosts(Object.fromEntries(current));
      Analytics.logEvent(Prefixes.FEED)
        .buffer_render()
        .sendWithParameters({ userId: getCurrentUserId(), bufferSize: buffered.length, feed });
    },

    onRemoveKeys: (subscriber: string, keys?: readonly string[]) =>
      void dispatch(domainActionCreators.removePosts(subscriber, keys)),
  };
}
