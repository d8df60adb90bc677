/** @localServices */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { http } from '@/api/http';
import { saveProfile } from '@/api/profiles';
import { createBrumoStore } from '@/appStore';
import { Superseded } from '@/core/sessionEnded';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actionTypeKeys } from '@/store/domain/profiles';
import { actAs } from '../../../test/actAs';
import { localServices, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { mockConnection } from '../../../test/mockConnection';
import { pause, until } from '../../../test/until';
import { useUpdateMyProfile } from './useMyProfile';
import { useProfile } from './useProfile';

/**
 * Runs the profile hooks on one store that is signed in once and shared by all tests, so profiles
 * and changes stay for the tests that follow. The first three tests count how often a profile is
 * requested while fake time passes, and the rest check which of several changes of one's own
 * profile survives a refusal or a delay.
 */
const { store } = createBrumoStore();
const { FETCH_A_PROFILE_REQUEST } = actionTypeKeys;
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

beforeAll(async () => {
  const ada = await actAs('ada');
  // Later tests read the rider's own id from this store.
  store.dispatch(session.loginSuccess(ada.session));
  // Fake timers only for the pause between two requests: the network runs in real time.
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
});

/**
 * A repeated spy on the same method is the same mock, so each call of this function sets the count
 * back to zero, also for `requests` returned earlier. Check an earlier count before calling it
 * again.
 */
function show(rider: string, fetch = true) {
  const requests = jest.spyOn(http, 'get').mockClear();
  const { result } = renderHook(() => useProfile(rider, fetch), { wrapper });
  return { result, requests };
}

const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

const waitUntilStored = (rider: string) => until(() => rider in store.getState().domain.profiles);

test('another profile is requested until it has loaded completely', async () => {
  const { id } = await localServices.signUp('tomas');
  await stageFault('GET api/v2/profiles/:id', { delayMs: 300 });
  const { result, requests } = show(id);
  expect(result.current).toMatchObject({ loading: true, ownedByMe: false, profile: { _id: '' } });
  // Fake time passes at once while the delayed response is still under way, so a repeat in this
  // span would show up in the count below.
  advanceTime(1_500);
  await waitUntilStored(id);
  expect(result.current).toMatchObject({ loading: false, profile: { _id: id } });
  advanceTime(10_000);
  expect(requests).toHaveBeenCalledTimes(1);
  expect(show(id).requests).not.toHaveBeenCalled();
});

test('a deleted profile is requested once', async () => {
  allowLogged('profile_deleted');
  const bob = await localServices.signUp('bob');
  await bob.request('DELETE v1/accounts', {});
  const { result, requests } = show(bob.id);
  await waitUntilStored(bob.id);
  advanceTime(10_000);
  expect(result.current).toMatchObject({ loading: false, profile: { isDeleted: true } });
  expect(requests).toHaveBeenCalledTimes(1);
});

// Nothing is awaited here, so no response can be handled between the steps and the profile stays
// missing. That is why actions are counted and not HTTP calls.
test('there are at most four requests and one more after reconnecting, and none without `fetch`', () => {
  const setConnected = mockConnection();
  // Comes before the hook is rendered, because components take `dispatch` from the store when they
  // render.
  const dispatch = jest.spyOn(store, 'dispatch');
  const countRequests = () =>
    dispatch.mock.calls.filter(([action]) => action.type === FETCH_A_PROFILE_REQUEST).length;
  const { result } = show('nobody');
  advanceTime(10_000);
  expect(countRequests()).toBe(4);
  expect(result.current.loading).toBe(true);
  setConnected(false);
  setConnected(true);
  expect(countRequests()).toBe(5);
  expect(show('somebody', false).result.current.loading).toBe(false);
  expect(countRequests()).toBe(5);
});

// Expects the bio to be empty beforehand, so it must run before the next test, which leaves
// "Bends" in the store.
test('a change that the server refuses is undone, and the promise rejects', async () => {
  await stageFault('PROFILE_VIEW_UPDATE', { status: 500 });
  const { result } = renderHook(() => useUpdateMyProfile(true), { wrapper });
  await act(() =>
    expect(result.current({ bio: 'Bends' })).rejects.toMatchObject({ response: { status: 500 } }),
  );
  expect(store.getState().myProfile.bio).toBe('');
});

test('if the server refuses the last of several quick changes, the last accepted one is shown; only the last counts', async () => {
  await stageFault('PROFILE_VIEW_UPDATE', { delayMs: 100 });
  await stageFault('PROFILE_VIEW_UPDATE', { status: 500 });
  const { result } = renderHook(() => useUpdateMyProfile(true), { wrapper });
  // The expectation is attached at once, so that the rejection is handled whenever it comes.
  // "Bends" is accepted by the server, yet its promise rejects because newer changes exist by
  // then.
  const earlier = [expect(result.current({ bio: 'Bends' })).rejects.toThrow(Superseded)];
  // Gives the first change time to go out, so that the next two are made while its delayed
  // response is pending.
  await pause();
  earlier.push(expect(result.current({ bio: 'Bridges' })).rejects.toThrow(Superseded));
  await act(() =>
    expect(result.current({ bio: 'Boulders' })).rejects.toMatchObject({ response: { status: 500 } }),
  );
  await Promise.all(earlier);
  // "Boulders" is refused, and "Bridges" was replaced before it was accepted, so the rollback ends
  // at "Bends" and not at the empty bio.
  expect(store.getState().myProfile.bio).toBe('Bends');
});

test('a slow change of the profile does not replace a newer one from another page', async () => {
  await stageFault('PROFILE_VIEW_UPDATE', { delayMs: 100 });
  // Both saves start together and only the first is delayed. If they overtook each other,
  // "Bakeries" would be written last.
  await Promise.all([saveProfile({ bio: 'Bakeries' }), saveProfile({ bio: 'Bridges', yearsRiding: 3 })]);
  const { _id } = store.getState().myProfile;
  expect(localServices.services.tables.profiles.get(_id)?.bio).toBe('Bridges');
});
