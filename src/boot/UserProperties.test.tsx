/** @localServices */
import { act } from '@testing-library/react-native';
import { AccountTypeKeys } from '@/model/community';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { feedActionCreators } from '@/store/domain';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { localServices } from '../../test/localServices';
import { renderInApp } from '../../test/render';
import { signInAs } from '../../test/signInAs';
import { until } from '../../test/until';
import { UserProperties } from './UserProperties';

jest.mock('@/platform/remoteConfig', () => jest.requireActual('@/platform/remoteConfig.web'));

const setUserProperties = jest.spyOn(usageAnalytics, 'setUserProperties');

beforeEach(() => {
  // The fake clock also moves along with real time, so requests to the local services can finish
  // while the test still jumps over the ten seconds.
  jest.useFakeTimers({ advanceTimers: true });
  setUserProperties.mockClear();
});

test('the analytics get the number of active clubs that a rider owns, metrics and the version', async () => {
  const { id } = await signInAs('ada');
  const { database } = localServices.services;
  const owner = { role: 'owner' };
  // Of these four clubs just one should count: `archived` is archived in the directory, `gone` has
  // no entry there, and `other` is not owned.
  database.set(`/clubs/user-club-roles/${id}`, {
    active: owner,
    archived: owner,
    gone: owner,
    other: { role: 'member' },
  });
  database.set('/clubs/directory', {
    active: { name: 'a' },
    archived: { archived: true },
    other: { name: 'b' },
  });
  database.set(`/users/${id}/metrics`, { postCount: 12 });

  renderInApp(<UserProperties />);
  // The reads start after ten seconds, so nothing may be reported at nine, not even the profile,
  // which is still the initial one.
  await act(() => jest.advanceTimersByTimeAsync(9_000));
  expect(setUserProperties).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  // The three reads finish in no fixed order, so the number of calls is checked first and the
  // contents regardless of their order. Numbers and booleans arrive as strings, such as 12 as
  // '12'.
  await until(() => expect(setUserProperties).toHaveBeenCalledTimes(3));
  expect(setUserProperties.mock.calls).toEqual(
    expect.arrayContaining([
      [{ postCount: '12' }],
      [{ isClubAdmin: 'true', clubAdminCount: '1' }],
      [{ packageVersion: '1.81.0' }],
    ]),
  );
});

test('a rider who moves gets another local feed, and each change is reported to the analytics', async () => {
  const { store } = renderInApp(<UserProperties />);
  // Lets the effects of the mount run first, because mounting already resets the local feed once.
  await act(async () => {});
  const localKeys = () => store.getState().feed.local?.keys;
  const change = (humanized: string, lat: number) => {
    // Each change first puts a post into the local feed. Whether it is still there afterwards
    // tells if the feed was reset.
    store.dispatch(feedActionCreators.appendKeys('local', ['a post']));
    const remoteResource = { geometry: { location: { lat, lng: 2 } } };
    const accountTypes = [AccountTypeKeys.ADMIN, AccountTypeKeys.INFLUENCER];
    store.dispatch(
      actionCreators.updateMyProfile({
        initial: false,
        accountTypes,
        location: { humanized, remoteResource },
      }),
    );
  };

  // The latitude goes from undefined to 1, which counts as another place and empties the feed.
  act(() => change('Norwick', 1));
  expect(localKeys()).toEqual([]);
  // Only the name differs and the coordinates stay at 1 and 2. The feed keeps its post, although
  // the location is a new object, and the new name is still reported.
  act(() => change('Norwick Harbour', 1));
  expect(localKeys()).toEqual(['a post']);
  // Every account type gets a property, also those the rider lacks, so Business is sent as 'false'
  // rather than left out.
  expect(setUserProperties.mock.calls.at(-1)).toEqual([
    {
      userId: '',
      isBeta: 'false',
      isSupport: 'false',
      location: 'Norwick Harbour',
      isAdmin: 'true',
      isBusiness: 'false',
      isCommunity_Champion: 'false',
      isInfluencer: 'true',
    },
  ]);
});
