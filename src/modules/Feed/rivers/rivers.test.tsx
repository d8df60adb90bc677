/*
 * Checks where rivers are inserted, which feed shows them and how posts that arrive later are kept
 * out of the count. The tested module remembers the chosen feed, the first posts and the rows of
 * rivers between calls, so the order of calls within a test is part of what it checks.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { configContext } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import type { AppConfig } from '@/core/config/defaults';
import type { Post } from '@/model/records';
import { countNewer, injectRivers, RiverTypes, useRivers, withRiver } from './rivers';

const posts = (count: number) => Array.from({ length: count }, (_, id) => ({ id: `${id}` }) as Post);

/**
 * The rivers are read from a hook, which needs a component and a configuration around it. The
 * given settings replace the configured ones, and the result is used outside React afterwards.
 */
function riversOf(config: Partial<AppConfig>) {
  const value = { ...configService.unsafeConfig(), ...config };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <configContext.Provider value={value}>{children}</configContext.Provider>
  );
  return renderHook(useRivers, { wrapper }).result.current;
}

const users = RiverTypes.USERS_NEW_NEARBY;
const events = RiverTypes.EVENTS_NEARBY;

// Each expectation maps a row of the finished list to a river's id, which ends in the position
// counted in posts. The two drift apart with each river above: position 10 is row 11 after one
// river, and in the last case position 8 is row 10 after two.
test.each<[string, number, Partial<AppConfig>, Record<number, string>]>([
  ['both in a list that is long enough', 12, {}, { 3: `${users}_3`, 11: `${events}_10` }],
  ['none after the last post', 3, {}, {}],
  [
    'only the first where both have the same position',
    6,
    { NEW_USER_RIVER_FEED_POSITION: 5, EVENT_RIVER_FEED_POSITION: 5 },
    { 5: `${users}_5` },
  ],
  [
    'one that repeats, but never comes first',
    9,
    { EVENT_RIVER_FEED_POSITION_REPEAT: 4 },
    { 3: `${users}_3`, 5: `${events}_4`, 10: `${events}_8` },
  ],
])('rivers between posts: %s', (_, count, config, expected) => {
  const inject = injectRivers(riversOf(config));
  const rows = inject(posts(count));
  // Each pair is wrapped in another array because flatMap removes one level.
  const places = rows.flatMap((row, place) => ('interceptor' in row ? [[place, row.id]] : []));
  expect(Object.fromEntries(places)).toEqual(expected);
  expect(rows).toHaveLength(count + places.length);
  // The row of a river stays the same object, so that it is not rendered again.
  expect(inject(posts(count)).every((row, place) => !('interceptor' in row) || row === rows[place])).toBe(
    true,
  );
});

test('rivers stay in the main feed that showed them first', () => {
  // Skips the posts in rows 0 to 2. With the configured position of 3, the river takes row 3,
  // before the fourth post.
  const [, , , slot] = injectRivers(riversOf({}))(posts(4));
  if (!slot) throw new Error('no slot');
  const isRendered = (feed: string, isReady = true) =>
    withRiver(isReady, feed, () => <Text />)({ item: slot, index: 3 }) !== null;
  // The order matters. A feed that isn't ready claims nothing, and "combined" isn't a main feed,
  // so "following" is the first to claim the rivers. After that "global" is refused, although it
  // asked first.
  expect([
    isRendered('global', false),
    isRendered('combined'),
    isRendered('following'),
    isRendered('global'),
    isRendered('following'),
  ]).toEqual([false, false, true, false, true]);
});

test('new posts above a list move no river until the list is reloaded', () => {
  // The first call for this list records "b" as its first post, so there is nothing newer yet.
  expect(countNewer('home', 1, ['b', 'c'])).toBe(0);
  // "b" has moved to index 1, which means that one post was added above it.
  expect(countNewer('home', 1, ['a', 'b', 'c'])).toBe(1);
  // Another loading time makes "a" the recorded first post, and counting restarts at 0.
  expect(countNewer('home', 2, ['a', 'b', 'c'])).toBe(0);
  const river = {
    type: RiverTypes.EVENTS_NEARBY,
    index: (place: number) => place === 1,
    component: () => null,
  };
  // With one newer post, "a", "b" and "c" have the positions -1, 0 and 1. The river therefore
  // comes before "c", and its id ends in 1 although it is in row 2.
  const rows = injectRivers([river], 1)([{ id: 'a' }, { id: 'b' }, { id: 'c' }]);
  expect(rows.map(({ id }) => id)).toEqual(['a', 'b', 'events/nearby_1', 'c']);
});
