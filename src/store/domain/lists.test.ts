/*
 * Tests the helpers that split a page into ids and records, join the two again and combine lists
 * of ids, along with the author's part of a profile and the list of posts written on this device.
 */
import { PostType } from '@/model/entities';
import { prepend, unique } from './keyLists';
import { generateList, handlePaginatedResponse, normalize } from './lists';
import { actionCreators, optimistic } from './optimisticPosts';
import { toProfileFormat } from './profiles';

test('a page is split into ids and records, and joined again', () => {
  // `constructor`, like `toString` below, is a name that plain objects inherit. A lookup that is
  // not limited to own fields would return a function for it.
  const [a, b] = [{ id: 'a' }, { id: 'constructor' }];
  const cursors = { after: '5' };
  const page = handlePaginatedResponse({ data: [a, {}, b], cursors });
  // The item without an id keeps its place as an empty key but has no record.
  expect(page).toEqual({ keys: ['a', '', 'constructor'], entities: { a, constructor: b }, cursors });
  expect(generateList(['a', 'unknown', 'toString', 'constructor', 'a'], page?.entities)).toEqual([a, b, a]);

  expect(handlePaginatedResponse({ data: [], cursors })).toEqual({ keys: [], cursors });
  expect(handlePaginatedResponse({ cursors })).toBeUndefined();
  expect(normalize([{ _id: 'x' }], ({ _id }) => _id).keys).toEqual(['x']);
});

test("a post contains a part of its author's profile", () => {
  expect(toProfileFormat('ada', { authorName: 'Ada' })).toStrictEqual({ username: 'Ada', _id: 'ada' });
});

test.each([
  [unique(['a', 'a', 'b'], ['b']), 'aa'],
  [prepend(['c', 'a'], ['a', 'b']), 'cab'],
])('%j', (ids, expected) => {
  expect(ids.join('')).toBe(expected);
});

test('the posts written on this device are listed once, newest first', () => {
  // The second `a` neither adds an entry nor moves the first one to the front.
  const ids = ['a', 'b', 'a'].map((id) => actionCreators.addOptimistic(PostType.Post, id));
  expect(ids.reduce(optimistic, {})).toEqual({ posts: ['b', 'a'] });
});
