import type { Store } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { logger } from '@/core/logger';
import type { PageCursors } from '@/model/records';
import { actionCreators as feedActions } from '@/store/domain/feed';
import type { RootState } from '@/store/state';
import { mockConnection } from '../../../test/mockConnection';
import { renderInApp } from '../../../test/render';
import type { PageRequest } from './dataSource';
import { ListContainer, type ListContainerProps } from './ListContainer';

interface Letter {
  id: string;
}

const page = (ids: string, cursors: PageCursors = { before: '9', after: '1' }) => ({
  keys: [...ids],
  entities: Object.fromEntries([...ids].map((id) => [id, { id }])),
  cursors,
});

/** A list of letters that records its requests. */
function openList(inputs: Partial<ListContainerProps<Letter>> = {}, known?: Store<RootState>) {
  const asked: string[] = [];
  const ask =
    (name: string, answer: unknown = null) =>
    async (options?: unknown) => {
      asked.push(options === undefined ? name : `${name} ${JSON.stringify(options)}`);
      return answer as ReturnType<typeof page> | null;
    };
  const list = (more: Partial<ListContainerProps<Letter>> = {}) => (
    <ListContainer<Letter>
      namespace="letters"
      getItems={(keys = [], optimistic = []) => [...optimistic, ...keys].map((id) => ({ id }))}
      renderItem={({ item }) => <Text accessibilityLabel="letter">{item.id}</Text>}
      onLoadMore={ask('page', page('abc'))}
      fetchLatest={ask('latest')}
      fetchUpdates={ask('updates')}
      getPinnedItems={ask('pinned')}
      initialNumToRender={9}
      {...inputs}
      {...more}
    />
  );
  const { store, rerender, unmount } = renderInApp(list(), known);
  return {
    asked,
    store,
    unmount,
    feed: () => store.getState().feed.letters,
    change: async (more: Partial<ListContainerProps<Letter>>) => {
      rerender(list(more));
      await settle();
    },
  };
}

const settle = () => act(async () => jest.advanceTimersByTime(1));
const letters = () =>
  screen
    .queryAllByLabelText('letter')
    .map(({ props }) => props.children)
    .join('');
const reachEnd = async () => {
  fireEvent(screen.getAllByLabelText('letter')[0] as ReactTestInstance, 'endReached');
  await settle();
};

/** Returns responses that the test resolves one by one. */
function slow(...answers: readonly unknown[]) {
  const waiting = answers.map((answer) => {
    let tell = () => {};
    const told = new Promise<never>((resolve, reject) => {
      tell = () => (answer instanceof Error ? reject(answer) : resolve(answer as never));
    });
    return { told, tell };
  });
  let count = 0;
  const ask = jest.fn(async (_?: PageRequest) => {
    count += 1;
    return await waiting[count - 1]?.told;
  });
  const answer = async (number: number) => {
    waiting[number]?.tell();
    await settle();
  };
  return { ask, answer };
}

test.each([
  [20, ['pinned', 'latest 9']],
  [40, ['pinned', 'updates ["a","b","c"]', 'latest 9']],
  [31 * 60, ['pinned', 'page']],
])('who returns after %i seconds asks for just what may have changed', async (seconds, requests) => {
  const { asked, change } = openList();
  await settle();
  expect(asked).toEqual(['pinned', 'page {"after":""}']);
  await change({ active: false });
  asked.length = 0;
  await act(async () => jest.advanceTimersByTime(seconds * 1_000));
  await change({ active: true });
  expect(asked).toEqual(requests);
  expect(letters()).toBe('abc');
});

const reload = () => fireEvent.press(screen.getByRole('button', { name: /Tap to reload/ }));

describe('a page that could not be had', () => {
  /** Sets the connection state that the list sees. */
  let connect: (isConnected: boolean) => void;
  beforeEach(() => {
    jest.spyOn(logger, 'error').mockReturnValue();
    connect = mockConnection();
  });
  const comeBackOnline = () => {
    connect(false);
    connect(true);
  };

  test.each([
    ['when the rider asks', reload],
    ['when there is a connection again', comeBackOnline],
  ])('is said to be missing, and comes %s', async (_, askAgain) => {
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
    expect(screen.queryByText('Write the first letter')).toBeNull();
    askAgain();
    await settle();
    expect(letters()).toBe('abc');

    await reachEnd();
    screen.getByText('An unexpected problem occurred');
    askAgain();
    await settle();
    expect(letters()).toBe('abcdef');
    expect(screen.queryByText('An unexpected problem occurred')).toBeNull();
  });

  test('is not asked for without end by a phone whose list changes its length', async () => {
    const onLoadMore = jest.fn().mockRejectedValue(new Error('No')).mockResolvedValueOnce(page('abc'));
    openList({ onLoadMore });
    await settle();
    await reachEnd();
    await reachEnd();
    expect(onLoadMore).toHaveBeenCalledTimes(2);
    await act(async () => jest.advanceTimersByTime(3_000));
    await reachEnd();
    expect(onLoadMore).toHaveBeenCalledTimes(3);
  });

  test('is missing also for who has closed the list meanwhile and opened it again', async () => {
    const { ask, answer } = slow(new Error('No connection'));
    const { store, unmount } = openList({ onLoadMore: ask });
    unmount();
    openList({ onLoadMore: ask }, store);
    await answer(0);
    screen.getByText('An unexpected problem occurred');
    expect(ask).toHaveBeenCalledTimes(1);
  });
});

test('a first page that is on its way when the rider leaves is there when they are back', async () => {
  const { ask, answer } = slow(page('abc'));
  const { change } = openList({ onLoadMore: ask });
  await change({ active: false });
  await act(async () => jest.advanceTimersByTime(2_000));
  await change({ active: true });
  await answer(0);
  expect(letters()).toBe('abc');
});

test('a page from before the list was forgotten does not end the loading of the new one', async () => {
  const { ask, answer } = slow(page('old'), page('new'));
  const { store } = openList({ onLoadMore: ask, ListEmptyComponent: <Text>Write the first letter</Text> });
  await settle();
  act(() => void store.dispatch(feedActions.reset('letters')));
  await answer(0);
  expect(screen.queryByText('Write the first letter')).toBeNull();
  await answer(1);
  expect(letters()).toBe('new');
});

test('only what is new above the reader is offered, not what has moved there', async () => {
  const { store } = openList({
    onFetchBuffer: async () => null,
    onAddBuffer: () => {},
    bufferBtnText: 'New letters',
  });
  await settle();
  const isOffered = () => screen.queryByRole('button', { name: 'New letters' }) !== null;
  const show = (ids: string) => act(() => void store.dispatch(feedActions.setKeys('letters', [...ids], {})));
  fireEvent(screen.getAllByLabelText('letter')[0] as ReactTestInstance, 'startReached');
  for (const [ids, isNew] of [
    ['cab', false],
    ['ab', false],
    ['cab', false],
    ['xcab', true],
    ['cab', false],
  ] as const) {
    show(ids);
    expect([ids, isOffered()]).toEqual([ids, isNew]);
  }
});

test('what waits to be shown stays when more comes', async () => {
  // Each letter's id is also the time at which it was written.
  let wall = '321';
  openList({
    onLoadMore: async () => page(wall, { before: wall[0] }),
    onFetchBuffer: async (before) => {
      const newer = wall.slice(0, wall.indexOf(String(before)));
      return page(newer, { before: newer[0] });
    },
    onAddBuffer: () => {},
    bufferBtnText: 'New letters',
  });
  await settle();
  for (wall of ['4321', '54321']) await act(async () => jest.advanceTimersByTime(60_000));
  fireEvent.press(screen.getByRole('button', { name: 'New letters' }));
  expect(letters()).toBe('54321');
});

test('what leaves the items as they are draws no row anew', async () => {
  const renderItem = jest.fn(({ item }) => <Text accessibilityLabel="letter">{item.id}</Text>);
  const { store } = openList({ renderItem });
  await settle();
  renderItem.mockClear();
  act(() => void store.dispatch(feedActions.setLoading('letters', true)));
  act(() => void store.dispatch(feedActions.updateBuffer('letters', page('de'))));
  expect(letters()).toBe('abc');
  expect(renderItem).not.toHaveBeenCalled();
});

test('asks for one page at a time, and none after the last', async () => {
  const { ask, answer } = slow(page('abc'), page('de'), null);
  openList({ onLoadMore: ask });
  await answer(0);
  await reachEnd();
  await reachEnd();
  expect(ask.mock.calls).toEqual([[{ after: '' }], [{ after: '1', passthrough: true }]]);
  await answer(1);
  await reachEnd();
  await answer(2);
  expect(letters()).toBe('abcde');
  await reachEnd();
  expect(ask).toHaveBeenCalledTimes(3);
});

test('a page that comes after the list was loaded anew leaves no gap in it', async () => {
  const { ask, answer } = slow(page('def'), page('ghi'), page('abc'));
  const { change } = openList({ onLoadMore: ask });
  await answer(0);
  await reachEnd();
  await change({ active: false });
  await act(async () => jest.advanceTimersByTime(31 * 60_000));
  await change({ active: true });
  await answer(2);
  await answer(1);
  expect(letters()).toBe('abc');
});

test.each([
  ['stays below what a reload brings', 31, { onLoadMore: page('xyab') }, 'xyabcdef', { after: '1' }],
  ['gives way to a reload that does not reach it', 31, { onLoadMore: page('xy') }, 'xy', { after: '1' }],
  ['stays while a gap lies before the latest', 1, { fetchLatest: page('xy', { after: '10' }) }, 'abcdef', {}],
])('where the rider reads %s', async (_, minutes, answers, shown, cursors) => {
  const { ask, answer } = slow(page('abc', { before: '9', after: '4' }), page('def'));
  const { change, feed } = openList({ onLoadMore: ask, onFetchBuffer: async () => null });
  await answer(0);
  await reachEnd();
  await answer(1);
  await change({ active: false });
  await act(async () => jest.advanceTimersByTime(minutes * 60_000));
  const asked = Object.entries(answers).map(([name, found]) => [name, async () => found]);
  await change({ active: true, ...Object.fromEntries(asked) });
  expect(letters()).toBe(shown);
  expect(feed()?.cursors).toMatchObject(cursors);
});

test('a list without a cache is forgotten when it closes, with what comes for it later', async () => {
  const { ask, answer } = slow(page('abc'), page('def'));
  const onRemoveKeys = jest.fn();
  const { feed, unmount } = openList({ onLoadMore: ask, onRemoveKeys, disableCache: true });
  await answer(0);
  await reachEnd();
  unmount();
  expect(onRemoveKeys.mock.calls).toEqual([['letters']]);
  await answer(1);
  expect(onRemoveKeys.mock.calls).toEqual([['letters'], ['letters']]);
  expect(feed()).toMatchObject({ keys: [], loading: false, lastUpdated: null });
});

test.each([
  ['stand ahead of the list', { before: '12', after: '' }, 'xyabc', []],
  [
    'take its place where more lie between',
    { before: '12', after: '10' },
    'xy',
    [['letters', ['a', 'b', 'c']]],
  ],
])('newer items wait behind a button and then %s', async (_, cursors, shown, removed) => {
  const onAddBuffer = jest.fn();
  const onRemoveKeys = jest.fn();
  const onFetchBuffer = jest.fn(async () => page('xy', cursors));
  openList({ onFetchBuffer, onAddBuffer, onRemoveKeys, bufferBtnText: 'New letters' });
  await settle();
  await act(async () => jest.advanceTimersByTime(15_000));
  expect(onFetchBuffer).toHaveBeenCalledWith(9);
  expect(letters()).toBe('abc');

  fireEvent.press(screen.getByRole('button', { name: 'New letters' }));
  expect(letters()).toBe(shown);
  expect(onAddBuffer).toHaveBeenCalledWith({ x: { id: 'x' }, y: { id: 'y' } });
  expect(onRemoveKeys.mock.calls).toEqual(removed);
  expect(screen.queryByRole('button', { name: 'New letters' })).toBeNull();
});

test('what was just made stays while further pages load', async () => {
  const { ask, answer } = slow(page('abc'), page('def'));
  openList({ onLoadMore: ask, optimisticKeys: ['n', 'a'] });
  expect(letters()).toBe('');
  await answer(0);
  expect(letters()).toBe('nabc');
  await reachEnd();
  expect(letters()).toBe('nabc');
});

test('a list that is opened in its middle offers the newer entries next to it', async () => {
  const onAnchorNotExists = jest.fn();
  const middle = { before: '9', after: '1', has_previous: true, anchor: { requested: true, found: false } };
  const { ask, answer } = slow(page('def', middle), page('abc', { before: '12', has_previous: false }));
  openList({ onLoadMore: ask, anchor: 'e', onAnchorNotExists });
  await answer(0);
  expect(ask).toHaveBeenCalledWith({ after: '', anchor: 'e' });
  expect(onAnchorNotExists).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('button', { name: 'View Newer' }));
  expect(ask).toHaveBeenLastCalledWith({ after: 9, order: 'asc', limit: 3 });
  expect(screen.getByRole('button', { name: 'Loading' })).toBeDisabled();
  await answer(1);
  expect(letters()).toBe('abcdef');
  expect(screen.queryByRole('button')).toBeNull();
});

test('a list that is reset while it is open is loaded anew', async () => {
  const { asked, store } = openList();
  await settle();
  asked.length = 0;
  act(() => void store.dispatch(feedActions.reset('letters')));
  await settle();
  expect(asked).toEqual(['pinned', 'page {"after":""}']);
  expect(letters()).toBe('abc');
});
