/*
 * Tests the list through the letters it shows and the requests it makes. Each test opens a list
 * with openList, then moves it along by advancing fake time, firing events or swapping props.
 * Where the order of responses matters, stageSlow keeps them pending until the test sends them.
 * The store outlives a list, so a test can close one and open another on the same state.
 */
import type { Store } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import type { PageCursors } from '@/model/records';
import { actionCreators as feedActions } from '@/store/domain/feed';
import type { RootState } from '@/store/state';
import { allowLogged } from '../../../test/logged';
import { mockConnection } from '../../../test/mockConnection';
import { renderInApp } from '../../../test/render';
import type { PageRequest } from './dataSource';
import { ListContainer, type ListContainerProps } from './ListContainer';

interface Letter {
  id: string;
}

/**
 * Each character becomes a record, so 'abc' gives the keys a, b and c. The default cursors say
 * that newer items come before 9 and that the next page follows after 1.
 */
const page = (ids: string, cursors: PageCursors = { before: '9', after: '1' }) => ({
  keys: [...ids],
  entities: Object.fromEntries([...ids].map((id) => [id, { id }])),
  cursors,
});

/** A list of letters that records its requests. */
function openList(inputs: Partial<ListContainerProps<Letter>> = {}, known?: Store<RootState>) {
  // The array is shared with the callbacks below, so tests empty it by setting its length instead
  // of replacing it.
  const requests: string[] = [];
  const respond =
    (name: string, result: unknown = null) =>
    async (options?: unknown) => {
      // A call without options is recorded by its bare name, which tells a reload ("page") from a
      // first load ("page" with a cursor).
      requests.push(options === undefined ? name : `${name} ${JSON.stringify(options)}`);
      return result as ReturnType<typeof page> | null;
    };
  // Later props win: those of a change override the inputs of the test, which override the
  // defaults. A change doesn't keep the props of the one before it.
  const list = (more: Partial<ListContainerProps<Letter>> = {}) => (
    <ListContainer<Letter>
      namespace="letters"
      getItems={(keys = [], optimistic = []) => [...optimistic, ...keys].map((id) => ({ id }))}
      renderItem={({ item }) => <Text accessibilityLabel="letter">{item.id}</Text>}
      onLoadMore={respond('page', page('abc'))}
      fetchLatest={respond('latest')}
      fetchUpdates={respond('updates')}
      getPinnedItems={respond('pinned')}
      initialNumToRender={9}
      {...inputs}
      {...more}
    />
  );
  const { store, rerender, unmount } = renderInApp(list(), known);
  return {
    requests,
    store,
    unmount,
    // Reads the state at the time of the call, so it also works after the list has closed.
    feed: () => store.getState().feed.letters,
    change: async (more: Partial<ListContainerProps<Letter>>) => {
      rerender(list(more));
      await settle();
    },
  };
}

/**
 * One millisecond is enough for timers that are due at once, and the asynchronous act lets
 * resolved promises reach the screen.
 */
const settle = () => act(async () => jest.advanceTimersByTime(1));
const letters = () =>
  screen
    .queryAllByLabelText('letter')
    .map(({ props }) => props.children)
    .join('');
const reachEnd = async () => {
  // The event travels up from the row to the list that handles it, so at least one letter has to
  // be visible.
  fireEvent(screen.getAllByLabelText('letter')[0] as ReactTestInstance, 'endReached');
  await settle();
};

/** Stages slow responses: `respond` sends the one with the given number. */
function stageSlow(...results: readonly unknown[]) {
  const responses = results.map((result) => {
    let send = () => {};
    const response = new Promise<never>((resolve, reject) => {
      // The promise runs this function at once, so send is already the real one when it is
      // returned below. An Error as the result makes the request fail.
      send = () => (result instanceof Error ? reject(result) : resolve(result as never));
    });
    return { response, send };
  });
  let count = 0;
  const request = jest.fn(async (_?: PageRequest) => {
    count += 1;
    // Responses belong to requests by the order of the calls. A call beyond the staged ones
    // resolves to undefined.
    return await responses[count - 1]?.response;
  });
  const respond = async (number: number) => {
    // Counts from 0, unlike the counter above: respond(0) answers the first request.
    responses[number]?.send();
    await settle();
  };
  return { request, respond };
}

test.each([
  [20, ['pinned', 'latest 9']],
  [40, ['pinned', 'updates ["a","b","c"]', 'latest 9']],
  [31 * 60, ['pinned', 'updates ["a","b","c"]', 'page']],
])(
  'a list that is reopened after %i seconds requests only what may have changed',
  async (seconds, expected) => {
    // The expected requests grow with the time away: after 20 seconds only the latest items, after
    // 40 also updates of the three known keys, and after 31 minutes a new page instead of both.
    // Pinned items are requested each time.
    const { requests, change } = openList();
    await settle();
    expect(requests).toEqual(['pinned', 'page {"after":""}']);
    await change({ active: false });
    requests.length = 0;
    await act(async () => jest.advanceTimersByTime(seconds * 1_000));
    await change({ active: true });
    expect(requests).toEqual(expected);
    expect(letters()).toBe('abc');
  },
);

const reload = () => fireEvent.press(screen.getByRole('button', { name: /Tap to reload/ }));

describe('a page that failed to load', () => {
  allowLogged('Error: No');
  /** Sets the connection state that the list sees. */
  let setConnected: (isConnected: boolean) => void;
  beforeEach(() => {
    setConnected = mockConnection();
  });
  const reconnect = () => {
    // The connection has to be lost first, as only the change back to connected triggers a retry.
    setConnected(false);
    setConnected(true);
  };

  test.each([
    ['when the rider taps', reload],
    ['when the connection is back', reconnect],
  ])('shows an error, and is loaded again %s', async (_, retry) => {
    // The single results are used up in order: failure, 'abc', failure, 'def'. Any further request
    // would fail by the default and bring the error back, which the last expectation would notice.
    const onLoadMore = jest
      .fn()
      .mockRejectedValue(new Error('No connection'))
      .mockRejectedValueOnce(new Error('No connection'))
      .mockResolvedValueOnce(page('abc'))
      .mockRejectedValueOnce(new Error('No connection'))
      .mockResolvedValueOnce(page('def', { after: null }));
    openList({ onLoadMore, ListEmptyComponent: <Text>Write the first letter</Text> });
    await settle();
    screen.getByText('An unexpected problem occurred');
    // An empty list after a failure must not claim that there is nothing to show.
    expect(screen.queryByText('Write the first letter')).toBeNull();
    retry();
    await settle();
    expect(letters()).toBe('abc');

    await reachEnd();
    screen.getByText('An unexpected problem occurred');
    retry();
    await settle();
    expect(letters()).toBe('abcdef');
    expect(screen.queryByText('An unexpected problem occurred')).toBeNull();
  });

  test('is not requested in a loop by a phone whose list changes its length', async () => {
    const onLoadMore = jest.fn().mockRejectedValue(new Error('No')).mockResolvedValueOnce(page('abc'));
    openList({ onLoadMore });
    await settle();
    await reachEnd();
    // The second event comes right after the failure and must not send a request; after three more
    // seconds the next one may.
    await reachEnd();
    expect(onLoadMore).toHaveBeenCalledTimes(2);
    await act(async () => jest.advanceTimersByTime(3_000));
    await reachEnd();
    expect(onLoadMore).toHaveBeenCalledTimes(3);
  });

  test('shows an error also after the list was closed and opened again', async () => {
    const { request, respond } = stageSlow(new Error('No connection'));
    const { store, unmount } = openList({ onLoadMore: request });
    unmount();
    // The same store tells the second list that a request is already pending, so it sends none
    // itself but still has to show the failure.
    openList({ onLoadMore: request }, store);
    await respond(0);
    screen.getByText('An unexpected problem occurred');
    expect(request).toHaveBeenCalledTimes(1);
  });
});

test('a first page that arrives while the list is inactive is shown', async () => {
  const { request, respond } = stageSlow(page('abc'));
  const { change } = openList({ onLoadMore: request });
  await change({ active: false });
  await act(async () => jest.advanceTimersByTime(2_000));
  await change({ active: true });
  await respond(0);
  expect(letters()).toBe('abc');
});

test('a page from before a reset does not end the loading of the new one', async () => {
  const { request, respond } = stageSlow(page('old'), page('new'));
  const { store } = openList({
    onLoadMore: request,
    ListEmptyComponent: <Text>Write the first letter</Text>,
  });
  await settle();
  // The reset starts a second request while the first is pending. When 'old' arrives, the empty
  // text would appear if it ended the loading.
  act(() => void store.dispatch(feedActions.reset('letters')));
  await respond(0);
  expect(screen.queryByText('Write the first letter')).toBeNull();
  await respond(1);
  expect(letters()).toBe('new');
});

test('buffered items stay when more arrive', async () => {
  // Each letter's id is also the time at which it was written.
  let wall = '321';
  openList({
    onLoadMore: async () => page(wall, { before: wall[0] }),
    onFetchBuffer: async (before) => {
      // With '4321' on the wall and 3 as the newest known time this gives '4'. If nothing is
      // newer, the page is empty and has no before cursor.
      const newer = wall.slice(0, wall.indexOf(String(before)));
      return page(newer, { before: newer[0] });
    },
    onAddBuffer: () => {},
    bufferBtnText: 'New letters',
  });
  await settle();
  // The loop assigns to the outer variable, so the two requests above see the longer wall.
  for (wall of ['4321', '54321']) await act(async () => jest.advanceTimersByTime(60_000));
  fireEvent.press(screen.getByRole('button', { name: 'New letters' }));
  expect(letters()).toBe('54321');
});

test('a change that leaves the items as they are renders no row', async () => {
  const renderItem = jest.fn(({ item }) => <Text accessibilityLabel="letter">{item.id}</Text>);
  const { store } = openList({ renderItem });
  await settle();
  // Forgets the first rendering, so that only the two changes below count.
  renderItem.mockClear();
  act(() => void store.dispatch(feedActions.setLoading('letters', true)));
  act(() => void store.dispatch(feedActions.updateBuffer('letters', page('de'))));
  expect(letters()).toBe('abc');
  expect(renderItem).not.toHaveBeenCalled();
});

test('requests one page at a time, and none after the last', async () => {
  const { request, respond } = stageSlow(page('abc'), page('de'), null);
  openList({ onLoadMore: request });
  await respond(0);
  await reachEnd();
  await reachEnd();
  // Reaching the end twice while a page is pending gives a single request for it.
  expect(request.mock.calls).toEqual([[{ after: '' }], [{ after: '1', passthrough: true }]]);
  await respond(1);
  await reachEnd();
  // The null response marks the end of the list, so the last event sends nothing.
  await respond(2);
  expect(letters()).toBe('abcde');
  await reachEnd();
  expect(request).toHaveBeenCalledTimes(3);
});

test('a page that arrives after a reload leaves no gap in the list', async () => {
  const { request, respond } = stageSlow(page('def'), page('ghi'), page('abc'));
  const { change } = openList({ onLoadMore: request });
  await respond(0);
  await reachEnd();
  await change({ active: false });
  await act(async () => jest.advanceTimersByTime(31 * 60_000));
  await change({ active: true });
  // The reload is answered before the older page. That page, 'ghi', belongs below 'def', which the
  // reload has replaced, so adding it below 'abc' would hide a gap.
  await respond(2);
  await respond(1);
  expect(letters()).toBe('abc');
});

test.each([
  ['stay below those of a reload', 31, { onLoadMore: page('xyab') }, 'xyabcdef', { after: '1' }],
  ['stay while a reload does not connect to them', 31, { onLoadMore: page('xy') }, 'abcdef', {}],
  [
    'stay while there is a gap below the latest items',
    1,
    { fetchLatest: page('xy', { after: '10' }) },
    'abcdef',
    {},
  ],
])('items that the rider is reading %s', async (_, minutes, results, shown, cursors) => {
  // The reload 'xyab' shares a and b with the list, so x and y go on top and the rest stays. 'xy'
  // shares nothing, and the latest items with the cursor 10 end above the list's 9, so in both
  // cases the list stays as it is.
  const { request, respond } = stageSlow(page('abc', { before: '9', after: '4' }), page('def'));
  const { change, feed } = openList({ onLoadMore: request, onFetchBuffer: async () => null });
  await respond(0);
  await reachEnd();
  await respond(1);
  await change({ active: false });
  await act(async () => jest.advanceTimersByTime(minutes * 60_000));
  // Turns each page into a request under its prop name, which takes effect only when the list
  // becomes active again.
  const requests = Object.entries(results).map(([name, result]) => [name, async () => result]);
  await change({ active: true, ...Object.fromEntries(requests) });
  expect(letters()).toBe(shown);
  expect(feed()?.cursors).toMatchObject(cursors);
});

const pullToRefresh = () =>
  act(async () => void screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());

test('a refresh that arrives after the rider has left the list and read on leaves all items', async () => {
  const { request, respond } = stageSlow(page('abc'), page('xab'), page('def'));
  const { store, unmount } = openList({ onLoadMore: request });
  await respond(0);
  // The refresh is not awaited, so its response can arrive after the second list has loaded 'def'.
  // It overlaps at a and b, adds x and must not cut off the rest.
  await pullToRefresh();
  unmount();
  openList({ onLoadMore: request }, store);
  await reachEnd();
  await respond(2);
  await respond(1);
  expect(letters()).toBe('xabcdef');
});

test('the latest items stay below newer ones that a refresh has brought in the meantime', async () => {
  const latest = stageSlow(page('x'));
  const { request, respond } = stageSlow(page('abc'), page('yxabc'));
  const { change } = openList({ onLoadMore: request, fetchLatest: () => latest.request() });
  await respond(0);
  await change({ active: false });
  await change({ active: true });
  // The request for the latest items is still pending here. It brings x after the refresh has
  // already placed y above it, so x must neither move up nor appear twice.
  await pullToRefresh();
  await respond(1);
  await latest.respond(0);
  expect(letters()).toBe('yxabc');
});

test('a list without a cache is removed when it closes, and so are records that arrive later', async () => {
  const { request, respond } = stageSlow(page('abc'), page('def'));
  const onRemoveKeys = jest.fn();
  const { feed, unmount } = openList({ onLoadMore: request, onRemoveKeys, disableCache: true });
  await respond(0);
  await reachEnd();
  unmount();
  expect(onRemoveKeys.mock.calls).toEqual([['letters']]);
  // The late page has brought records into the store again, so they need a second removal although
  // the list is gone.
  await respond(1);
  expect(onRemoveKeys.mock.calls).toEqual([['letters'], ['letters']]);
  expect(feed()).toMatchObject({ keys: [], loading: false, lastUpdated: null });
});

test.each([
  ['are added above the list', { before: '12', after: '' }, 'xyabc', []],
  [
    'replace it if there are more in between',
    { before: '12', after: '10' },
    'xy',
    [['letters', ['a', 'b', 'c']]],
  ],
])(
  'newer items are buffered until the rider presses the button, and then %s',
  async (_, cursors, shown, removed) => {
    const onAddBuffer = jest.fn();
    const onRemoveKeys = jest.fn();
    const onFetchBuffer = jest.fn(async () => page('xy', cursors));
    openList({ onFetchBuffer, onAddBuffer, onRemoveKeys, bufferBtnText: 'New letters' });
    await settle();
    // One polling interval passes. The cursor '9' is handed over as a number.
    await act(async () => jest.advanceTimersByTime(15_000));
    expect(onFetchBuffer).toHaveBeenCalledWith(9);
    expect(letters()).toBe('abc');

    fireEvent.press(screen.getByRole('button', { name: 'New letters' }));
    // An after cursor of 10 lies above the list's 9, so items are missing in between and the old
    // keys are removed. An empty cursor means there is no such gap.
    expect(letters()).toBe(shown);
    expect(onAddBuffer).toHaveBeenCalledWith({ x: { id: 'x' }, y: { id: 'y' } });
    expect(onRemoveKeys.mock.calls).toEqual(removed);
    expect(screen.queryByRole('button', { name: 'New letters' })).toBeNull();
  },
);

test("the rider's new item stays while further pages load", async () => {
  const { request, respond } = stageSlow(page('abc'), page('def'));
  // The key a is both optimistic and on the first page, yet has to appear only once: 'nabc', not
  // 'naabc'.
  openList({ onLoadMore: request, optimisticKeys: ['n', 'a'] });
  expect(letters()).toBe('');
  await respond(0);
  expect(letters()).toBe('nabc');
  await reachEnd();
  expect(letters()).toBe('nabc');
});

test('a thread shows what the rider has just written, and stays where it is when that is delivered', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockReturnValue();
  const { change } = openList({ inverted: true, optimisticKeys: ['m'] });
  await settle();
  const scrollsAfter = async (optimisticKeys: readonly string[]) => {
    await change({ optimisticKeys });
    await act(async () => jest.advanceTimersByTime(100));
    return scroll.mock.calls.length;
  };
  // The counts add up over the three steps. An equal array doesn't scroll, the new n scrolls once,
  // and its delivery, which empties the array, adds no scroll.
  expect([await scrollsAfter(['m']), await scrollsAfter(['m', 'n']), await scrollsAfter([])]).toEqual([
    0, 1, 1,
  ]);
});

test('a list that is opened in its middle has a button for newer items', async () => {
  const onAnchorNotExists = jest.fn();
  // The callback follows this found flag, although e is among the keys of the page.
  const middle = { before: '9', after: '1', has_previous: true, anchor: { requested: true, found: false } };
  const { request, respond } = stageSlow(
    page('def', middle),
    page('abc', { before: '12', has_previous: false }),
  );
  openList({ onLoadMore: request, anchor: 'e', onAnchorNotExists });
  await respond(0);
  expect(request).toHaveBeenCalledWith({ after: '', anchor: 'e' });
  expect(onAnchorNotExists).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('button', { name: 'View Newer' }));
  // Newer items are requested upwards from the before cursor, 9, and the limit equals the three
  // letters shown.
  expect(request).toHaveBeenLastCalledWith({ after: 9, order: 'asc', limit: 3 });
  expect(screen.getByRole('button', { name: 'Loading' })).toBeDisabled();
  await respond(1);
  expect(letters()).toBe('abcdef');
  // The second page has has_previous set to false, so nothing newer is left to offer.
  expect(screen.queryByRole('button')).toBeNull();
});

test('a list that is reset while it is open is loaded again', async () => {
  const { requests, store } = openList();
  await settle();
  requests.length = 0;
  act(() => void store.dispatch(feedActions.reset('letters')));
  await settle();
  // A reset list makes the same requests as one that opens for the first time.
  expect(requests).toEqual(['pinned', 'page {"after":""}']);
  expect(letters()).toBe('abc');
});
