/*
 * Replays actions on the feed reducer and compares the list that results, then calls the two
 * functions that merge cursors directly. Each row of the first table starts from the same first
 * page, so its expected value shows what the later actions did. The other tests cover buffered
 * records, pinned ids and which objects are replaced by an action.
 */
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { feedActionCreators as act, feed } from '.';
import { type FeedsState, mergeCursorsByKey, newMergeCursor } from './feed';

/**
 * Starts without any list and returns only list `a`. The cast lets `reduce` pass plain actions to
 * the reducer.
 */
const run = (...actions: readonly UnknownAction[]) => actions.reduce(feed as Reducer<FeedsState>, {}).a;
const first = act.appendKeys('a', ['1', '2'], { before: '10', after: '5', has_previous: true });
/**
 * What `first` leaves in the state, where `has_previous` has become `hasPrevious`. The rows
 * override the end that moves.
 */
const window = { before: '10', after: '5', hasPrevious: true };

// In the next page, `2` arrives again but keeps its place, and `has_previous` is ignored because
// the list already had ids. In the row with the buffer ahead, the second update has no cursors, so
// `9` and `1` go before `8`. Adding that buffer then moves `1` up from the list, which gives 9, 1,
// 8, 2.
test.each<[string, UnknownAction[], { keys: string[]; cursors?: object }]>([
  ['the first page', [first], { keys: ['1', '2'], cursors: window }],
  [
    'the next page',
    [first, act.appendKeys('a', ['2', '3'], { before: '4', after: '1', has_previous: false })],
    { keys: ['1', '2', '3'], cursors: { ...window, after: '1' } },
  ],
  [
    'the last page',
    [first, act.appendKeys('a', [], { after: null })],
    { keys: ['1', '2'], cursors: { ...window, after: null } },
  ],
  [
    'newer items',
    [first, act.prependKeys('a', ['9', '2'], { before: '12', after: null, has_previous: false })],
    { keys: ['9', '2', '1'], cursors: { before: '12', after: '5', hasPrevious: false } },
  ],
  ['a new comment', [first, act.interlaceKeys('a', ['9'], {})], { keys: ['9', '1', '2'], cursors: window }],
  [
    'the buffer ahead of the list',
    [
      first,
      act.updateBuffer('a', { keys: ['8'], entities: {}, cursors: { before: '20' } }),
      act.updateBuffer('a', { keys: ['9', '1'] }),
      act.addBuffer('a'),
    ],
    { keys: ['9', '1', '8', '2'], cursors: { ...window, before: '20' } },
  ],
  [
    'the buffer in place of the list',
    [
      first,
      act.updateBuffer('a', { keys: ['8'], cursors: { before: '20', after: '15' } }),
      act.setBuffer('a'),
    ],
    { keys: ['8'], cursors: { before: '20', after: '15' } },
  ],
])('%s', (_, actions, expected) => {
  // Checked for each row: no ids are left in the buffer, and the list knows its name.
  expect(run(...actions)).toMatchObject({ ...expected, bufferKeys: [], namespace: 'a' });
});

test('buffered records stay with their ids until the list is replaced', () => {
  // Only the first update has cursors. The second therefore adds to the buffer instead of
  // replacing it.
  const buffered = [
    act.updateBuffer('a', { keys: ['1'], entities: { 1: 'one' }, cursors: {} }),
    act.updateBuffer('a', { keys: ['2'], entities: { 2: 'two' } }),
  ];
  expect(run(...buffered)).toMatchObject({
    bufferKeys: ['2', '1'],
    bufferEntities: { 1: 'one', 2: 'two' },
  });
  expect(run(...buffered, act.setKeys('a', ['3'], {}))).toMatchObject({ keys: ['3'], bufferEntities: {} });
});

test('ids are pinned above a list', () => {
  // Adding does not look for duplicates, so `x` is pinned twice, and the update without ids
  // changes nothing. Removing `x` later takes out both copies.
  const pinned = [
    act.updatePinnedKeys('a', ['x']),
    act.addPinnedKeys('a', ['x', 'y']),
    act.updatePinnedKeys('a'),
  ];
  expect(run(...pinned)?.pinnedKeys).toEqual(['x', 'x', 'y']);
  expect(run(...pinned, act.removePinnedKeys('a', ['x']))?.pinnedKeys).toEqual(['y']);
});

test('an action changes only its own list, which always becomes a new object', () => {
  const state = [first, act.setLoading('b', true)].reduce(feed, {});
  // `b` already has this value, so the new object is the only difference.
  const next = feed(state, act.setLoadingPrevious('b', false));
  expect(next.a).toBe(state.a);
  expect(next.b).toEqual(state.b);
  expect(next.b).not.toBe(state.b);
  expect(feed(next, act.reset('')).a).toBe(state.a);
  // `b` differs from a fresh list only in `loading` and its name, so it can serve as the expected
  // value.
  expect(feed(next, act.reset('a')).a).toEqual({ ...next.b, loading: false, namespace: 'a' });
});

describe('a feed with several sources', () => {
  const [fresh, near] = [
    { feedKey: 'global:new', before: 9, after: 5 },
    { feedKey: 'local', before: 8, after: 7 },
  ];
  // Reaches further than `fresh` at both ends, so replacing the whole cursor (12 and 3) can be
  // told from replacing only `before` (12 and 5).
  const newer = { feedKey: 'global:new', before: 12, after: 3 };
  const club = { feedKey: 'club', after: 1 };

  test.each([
    [
      'an older page replaces the whole cursor of its source',
      newMergeCursor([fresh, near], [newer], 2),
      [newer, near],
    ],
    [
      'a newer page replaces only the newer end',
      mergeCursorsByKey([fresh, near], [newer, club], ['before']),
      [{ ...fresh, before: 12 }, near, club],
    ],
    [
      'a single cursor ends the paging by source',
      newMergeCursor([fresh], { after: null }, 1),
      { after: null },
    ],
    [
      'a single cursor leaves the newer end as it is',
      mergeCursorsByKey([fresh], { before: 1 }, ['before']),
      [fresh],
    ],
  ])('%s', (_, cursors, expected) => {
    expect(cursors).toEqual(expected);
  });
});
