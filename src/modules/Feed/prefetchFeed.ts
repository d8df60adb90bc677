import { getSessionRiderId } from '@/api/sessionConnection';
import { NamedFeeds } from '@/model/entities';
import { fetchFeed, fetchPinnedPosts, type PostsPage } from '@/modules/Posts/fetchers';
import type { PageRequest } from '@/shared/lists/dataSource';
import type { RootState } from '@/store/state';

/** How long prefetched pages are used. A feed that opens later fetches newer posts. */
const FRESH_MS = 10_000;
const PINNED_POSTS = 'pinned';

let prefetched: { rider: string; expiresAt: number; pages: Map<string, Promise<PostsPage>> } | undefined;

/** Prefetches the first posts of a returning rider while the screens that show them are still loading. */
export function prefetchFeed({ myProfile, settings }: RootState): void {
  const feed = settings.preferredFeed?.feed ?? NamedFeeds.COMBINED;
  // The local feed needs the rider's whole profile, which is not loaded yet.
  if (feed === NamedFeeds.LOCAL) return;
  const isFollowing = feed === NamedFeeds.FOLLOWING;
  const name = isFollowing ? myProfile._id : feed;
  const pages = new Map([[name, fetchFeed(name, { limit: 50 })]]);
  if (!isFollowing) pages.set(PINNED_POSTS, fetchPinnedPosts());
  // The list reports the failure if it opens.
  for (const page of pages.values()) page.catch(() => {});
  prefetched = { rider: getSessionRiderId(), expiresAt: Date.now() + FRESH_MS, pages };
}

/** Returns each prefetched page once: a refetch must get a new one from the server. */
function takePrefetched(name: string): Promise<PostsPage> | undefined {
  const page = prefetched?.pages.get(name);
  prefetched?.pages.delete(name);
  return prefetched?.rider === getSessionRiderId() && Date.now() < prefetched.expiresAt ? page : undefined;
}

/** `name` as for `fetchFeed`. */
export const fetchHomePage = (name: string, request: PageRequest): Promise<PostsPage> =>
  (request.after || request.before ? undefined : takePrefetched(name)) ?? fetchFeed(name, request);

export const fetchPinnedHomePosts = (): Promise<PostsPage> =>
  takePrefetched(PINNED_POSTS) ?? fetchPinnedPosts();
