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

const drawn: Record<string, unknown>[] = [];

function List({
  club,
  members: found,
  isLoadingMore,
  requestNextPage,
  requestReset,
}: Inputs & Paging & { members?: unknown }) {
  const text = found ? Object.keys(found).join() : String(found);
  useEffect(() => {
    if (found) drawn.push(found as Record<string, unknown>);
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

const see = (text: string) => until(() => screen.getByText(text));

beforeAll(async () => {
  const { session } = await localServices.signUp('ada');
  await signInWithCustomToken(session.firebaseToken ?? '');
  database.set('/clubs/members', { alps: members(4), bay: members(1) });
});

afterEach(() => {
  drawn.length = 0;
  jest.restoreAllMocks();
});

test('a list grows by a page at a time, follows each change, and begins anew for another club', async () => {
  const subscribe = jest.spyOn(realtimeDatabase, 'subscribe');
  const { rerender } = renderInApp(<BoundList club="alps" />);
  await see('alps: m0,m1,_id');
  fireEvent.press(screen.getByText('more'));
  screen.getByText('loading');
  await see('alps: m0,m1,m2,m3,_id');
  fireEvent.press(screen.getByText('more'));
  await until(() => subscribe.mock.calls.length === 3);
  await see('more');
  fireEvent.press(screen.getByText('more'));
  expect(subscribe.mock.calls.map(([, asked]) => asked.last)).toEqual([2, 4, 6]);

  act(() => database.set('/clubs/members/alps/m9', { rank: -9 }));
  await see('alps: m0,m1,m2,m3,m9,_id');
  expect(drawn.at(-1)?.m1).toBe(drawn[0]?.m1);
  fireEvent.press(screen.getByText('reset'));
  await see('alps: m0,m1,_id');

  rerender(<BoundList club="bay" options={{ direction: 'asc' }} />);
  expect(screen.queryByText(/:/)).toBeNull();
  await see('bay: m0,_id');
});

test.each<[string, Inputs, string]>([
  ['a club that is not there', { club: 'none' }, 'Unable to locate resource'],
  ['words of its own', { club: 'none', options: { notFoundMessage: 'No riders yet' } }, 'No riders yet'],
  ['a piece of its own', { club: 'none', options: { notFoundComponent: <Text>Join!</Text> } }, 'Join!'],
  ['data only', { club: 'none', options: { dataOnly: true } }, 'none: null'],
  ['no club', {}, 'undefined: undefined'],
])('%s', async (_, inputs, text) => {
  renderInApp(<BoundList {...inputs} />);
  await see(text);
});

test('a silent database counts as no connection after a while, until it speaks', async () => {
  jest.useFakeTimers();
  let speak = (_: DatabaseSnapshot) => {};
  jest.spyOn(realtimeDatabase, 'subscribe').mockImplementationOnce((_, __, onChange) => {
    speak = onChange;
    return () => {};
  });
  renderInApp(<BoundList club="alps" />);
  act(() => jest.advanceTimersByTime(4_900));
  expect(screen.queryByText('No connection to Brumo')).toBeNull();
  act(() => jest.advanceTimersByTime(200));
  screen.getByText('No connection to Brumo');
  act(() => speak({ exists: true, key: 'alps', value: { m0: {} }, children: [] }));
  screen.getByText('alps: m0,_id');
  jest.useRealTimers();
});

test('what riders may not read, and what an id leads to that is none, counts as missing', async () => {
  const errors = jest.spyOn(logger, 'error').mockReturnValue();
  const { rerender } = renderInApp(<BoundList club="x" options={{ ref: '/secrets' }} />);
  await see('Unable to locate resource');
  rerender(<BoundList club="../bay" />);
  await pause();
  await see('Unable to locate resource');
  expect(errors).toHaveBeenCalledTimes(2);
});
