/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { logger } from '@/core/logger';
import { signInWithCustomToken } from '@/platform/authentication';
import { type DatabaseSnapshot, databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { localServices } from '../../test/localServices';
import { renderInApp } from '../../test/render';
import { pause, until } from '../../test/until';
import { type FirebaseConfig, type Paging, withFirebase } from './withFirebase';

const { database } = localServices.services;
const members = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`m${index}`, { rank: -index }]));

interface Inputs {
  readonly club?: string;
  readonly options?: Partial<FirebaseConfig<'members'>>;
}

const rendered: Record<string, unknown>[] = [];

function List({
  club,
  members: data,
  isLoadingMore,
  requestNextPage,
  requestReset,
}: Inputs & Paging & { members?: unknown }) {
  const text = data ? Object.keys(data).join() : String(data);
  useEffect(() => {
    if (data) rendered.push(data as Record<string, unknown>);
  });
  return (
    <>
      <Text>{`${club}: ${text}`}</Text>
      <Text onPress={requestNextPage}>{isLoadingMore ? 'loading' : 'more'}</Text>
      <Text onPress={requestReset}>reset</Text>
    </>
  );
}

const BoundList = withFirebase<Inputs, 'members'>(({ club, options }) =>
  club === undefined
    ? null
    : {
        ref: databasePath('clubs', 'members', club),
        propName: 'members',
        orderByChild: 'rank',
        limit: 2,
        ...options,
      },
)(List);

const waitForText = (text: string) => until(() => screen.getByText(text));

beforeAll(async () => {
  const { session } = await localServices.signUp('ada');
  await signInWithCustomToken(session.firebaseToken ?? '');
  database.set('/clubs/members', { alps: members(4), bay: members(1) });
});

afterEach(() => {
  rendered.length = 0;
  jest.restoreAllMocks();
});

test('a list loads page by page, shows each change, and starts again for another club', async () => {
  const subscribe = jest.spyOn(realtimeDatabase, 'subscribe');
  const { rerender } = renderInApp(<BoundList club="alps" />);
  await waitForText('alps: m0,m1,_id');
  fireEvent.press(screen.getByText('more'));
  screen.getByText('loading');
  await waitForText('alps: m0,m1,m2,m3,_id');
  fireEvent.press(screen.getByText('more'));
  await until(() => subscribe.mock.calls.length === 3);
  await waitForText('more');
  fireEvent.press(screen.getByText('more'));
  expect(subscribe.mock.calls.map(([, options]) => options.last)).toEqual([2, 4, 6]);

  act(() => database.set('/clubs/members/alps/m9', { rank: -9 }));
  await waitForText('alps: m0,m1,m2,m3,m9,_id');
  expect(rendered.at(-1)?.m1).toBe(rendered[0]?.m1);
  fireEvent.press(screen.getByText('reset'));
  await waitForText('alps: m0,m1,_id');

  rerender(<BoundList club="bay" options={{ direction: 'asc' }} />);
  expect(screen.queryByText(/:/)).toBeNull();
  await waitForText('bay: m0,_id');
});

test.each<[string, Inputs, string]>([
  ['a missing club', { club: 'none' }, 'Unable to locate resource'],
  ['a custom message', { club: 'none', options: { notFoundMessage: 'No riders yet' } }, 'No riders yet'],
  ['a custom component', { club: 'none', options: { notFoundComponent: <Text>Join!</Text> } }, 'Join!'],
  ['data only', { club: 'none', options: { dataOnly: true } }, 'none: null'],
  ['no club', {}, 'undefined: undefined'],
])('%s', async (_, inputs, text) => {
  renderInApp(<BoundList {...inputs} />);
  await waitForText(text);
});

test('a database that sends nothing counts as no connection after a while, until it sends data', async () => {
  jest.useFakeTimers();
  let sendSnapshot = (_: DatabaseSnapshot) => {};
  jest.spyOn(realtimeDatabase, 'subscribe').mockImplementationOnce((_, __, onChange) => {
    sendSnapshot = onChange;
    return () => {};
  });
  renderInApp(<BoundList club="alps" />);
  act(() => jest.advanceTimersByTime(4_900));
  expect(screen.queryByText('No connection to Brumo')).toBeNull();
  act(() => jest.advanceTimersByTime(200));
  screen.getByText('No connection to Brumo');
  act(() => sendSnapshot({ exists: true, key: 'alps', value: { m0: {} }, children: [] }));
  screen.getByText('alps: m0,_id');
  jest.useRealTimers();
});

test('data that riders may not read counts as missing, and so does the path of an invalid id', async () => {
  const errors = jest.spyOn(logger, 'error').mockReturnValue();
  const { rerender } = renderInApp(<BoundList club="x" options={{ ref: '/secrets' }} />);
  await waitForText('Unable to locate resource');
  rerender(<BoundList club="../bay" />);
  await pause();
  await waitForText('Unable to locate resource');
  expect(errors).toHaveBeenCalledTimes(2);
});
