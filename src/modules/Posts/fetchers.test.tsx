/** @localServices */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { http } from '@/api/http';
import { createBrumoStore } from '@/appStore';
import { configService } from '@/core/config/configService';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import type { Post } from '@/model/records';
import { domainActionCreators } from '@/store/domain';
import { actAs } from '../../../test/actAs';
import { localServices, stageFault } from '../../../test/localServices';
import { until } from '../../../test/until';
import { fetchFeed, fetchHashtagPosts, fetchLocalized, fetchUpdates } from './fetchers';
import { useFetchPost } from './useFetchPost';
import { useFetchRecentLikes } from './useFetchRecentLikes';

/**
 * Shared by the tests of this file, so what one of them puts into the store is still there for the
 * next.
 */
const { store } = createBrumoStore();
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
/** The address of the next request. */
const nextUrl = () =>
  new Promise<string | undefined>((done) =>
    jest.spyOn(http, 'request').mockImplementationOnce(async ({ url }) => {
      // Hands over the address as soon as the request is made. Only one request is caught; later
      // ones go through as usual.
      done(url);
      // An empty object is no page, so the fetchers return `undefined` for it.
      return { status: 200, data: {} };
    }),
  );

beforeAll(async () => {
  const ada = await actAs('ada');
  const save = (text: string, id: string) =>
    ada.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text } }, id);
  await save('First', 'first');
  // Sets the two posts apart in time, which gives the feeds a definite order: "second" is the
  // newer one and comes first.
  localServices.advanceTime(1);
  await save('Second, with #50/50', 'second');
});

afterEach(() => jest.restoreAllMocks());

test('a feed of several sources continues each of them after its last page', async () => {
  const first = await fetchFeed('combined', { limit: 1 });
  expect(first?.keys).toEqual(['second']);
  // The `cursors` of one page go back unchanged as the `cursor` of the next request. With a limit
  // of 1, "second" fills the first page and "first" the next.
  const cursor = first?.cursors as readonly { feedKey: string; after: number; limit: number }[];
  expect((await fetchFeed('combined', { limit: 1, cursor }))?.keys).toEqual(['first']);
});

test('a typed hashtag is escaped in the address', async () => {
  // Must come before the fetch, since it puts the mock in place.
  const url = nextUrl();
  expect(await fetchHashtagPosts('50/50')).toBeUndefined();
  // The slash becomes `%2F`, so "50/50" stays a single segment of the path.
  expect(await url).toMatch(/\/feed\/hashtags\/50%2F50$/);
  // Percent-encoding leaves dots alone, and a URL resolves `..` as a step up, so such a tag has to
  // be rejected.
  await expect(fetchHashtagPosts('..')).rejects.toThrow();
});

test.each([
  [1, 5_000, '/feed/localized?lat=1.5&lng=-2&radius=1250'],
  [1, 0, '/feed/localized?lat=1.5&lng=-2&radius=1'],
  [2, 300, '/feed/local'],
])('version %i of the local feed, %i km around', async (LOCAL_FEED_VERSION, LOCAL_FEED_RADIUS_KMS, url) => {
  // Copies the real config and replaces two fields. The radius is clamped to 1 to 1,250: 5,000
  // becomes 1,250 and 0 becomes 1. Version 2 sends neither place nor radius, so its 300 doesn't
  // appear in the address.
  const config = { ...configService.unsafeConfig(), LOCAL_FEED_VERSION, LOCAL_FEED_RADIUS_KMS };
  jest.spyOn(configService, 'unsafeConfig').mockReturnValue(config);
  const requested = nextUrl();
  await fetchLocalized({ lat: 1.5, lng: -2 }, { limit: 1 });
  expect((await requested)?.endsWith(url)).toBe(true);
});

test('only changed posts are fetched again', async () => {
  const posts = Object.values((await fetchFeed('global'))?.entities ?? {});
  // Makes the server's copy of "first" newer than the one in `posts`; "second" is unchanged and
  // must be missing from the answer.
  localServices.services.tables.posts.update('first', { updatedAt: Date.now() + 1 });
  expect((await fetchUpdates(posts))?.keys).toEqual(['first']);
});

test('a post that a screen has fetched stays when its feed closes, and a failed request can be retried', async () => {
  // Fails the first request only: the retry below gets the post.
  await stageFault('GET api/v2/posts/:id', { status: 500 });
  const { result } = renderHook(() => useFetchPost('first'), { wrapper });
  expect(result.current).toMatchObject({ loading: true, error: null });
  await until(() => !result.current.loading);
  expect(result.current.error).toBeInstanceOf(Error);

  act(() => result.current.fetch());
  // The old error is gone as soon as the retry starts, not only when it succeeds.
  expect(result.current).toMatchObject({ loading: true, error: null });
  await until(() => !result.current.loading);
  act(() => {
    // Puts the post into the feed as well and then removes the feed's posts. The data must outlast
    // this because the screen has fetched the post too.
    store.dispatch(domainActionCreators.post.updatePost({ id: 'first' }, 'feed'));
    store.dispatch(domainActionCreators.removePosts('feed'));
  });
  expect(result.current.post.data).toMatchObject({ text: 'First' });
});

test('a post loses the place that its author has removed, and is back when a list contains it again', async () => {
  const { posts } = localServices.services.tables;
  // Takes the post the way a list does, from a feed page into the store, and returns the stored
  // record.
  const load = async () => {
    store.dispatch(domainActionCreators.post.updatePosts((await fetchFeed('global'))?.entities ?? {}));
    return store.getState().domain.posts.first as Post;
  };
  posts.update('first', { location: { humanized: 'Pass' } });
  expect(await load()).toMatchObject({ location: { humanized: 'Pass' } });
  posts.update('first', { location: undefined });
  // Marks the stored post as deleted, so `isDeleted: false` below proves that the page has brought
  // it back. The missing location must also replace the stored "Pass" instead of being merged
  // away.
  store.dispatch(domainActionCreators.post.deletePost('first'));
  expect(await load()).toMatchObject({ location: undefined, isDeleted: false });
});

test('of many likes the last five are shown', async () => {
  // Six likes are one more than the hook returns, and each gets a time of its own.
  for (let count = 0; count < 6; count += 1) {
    const rider = await localServices.signUp(`fan${count}`);
    await rider.command(ActionTypes.SAVE_LIKE, { postId: 'first', ownerId: 'ada', type: PostType.Post });
    localServices.advanceTime(1);
  }
  const { result } = renderHook(() => useFetchRecentLikes('first', () => {}));
  await until(() => expect(result.current).toHaveLength(5));
});
