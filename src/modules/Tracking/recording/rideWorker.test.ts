/** @localServices */

import { authenticate } from '@/api/session';
import { connectSession } from '@/api/sessionConnection';
import { createBrumoStore } from '@/appStore';
import { backgroundLocation } from '@/platform/backgroundLocation';
import { actionCreators as session } from '@/store/auth/authSlice';
import { localServices } from '../../../../test/localServices';
import { until } from '../../../../test/until';
import { TrackingStatus } from '../trackingSlice';
import { recorder } from './recorder';

const { NONE, TRACKING, PAUSED } = TrackingStatus;
const { store } = createBrumoStore();
const status = () => store.getState().tracking.status;
// The getters read the store at each call, so requests follow every sign-in and logout of this
// test. Refreshing yields no token.
connectSession({
  getRiderId: () => store.getState().auth.user.profile,
  getAccessToken: () => store.getState().auth.accessToken,
  refreshAccessToken: async () => null,
});

async function signIn(name: string): Promise<void> {
  // The spy still calls the real `restore`. It has to be in place before the login, which is what
  // wakes the worker.
  const restored = jest.spyOn(recorder, 'restore');
  store.dispatch(
    session.loginSuccess(await authenticate({ email: `${name}@example.com`, password: `${name}-rides` })),
  );
  // The worker loads the recorder before it calls `restore`, so the call has to be awaited first
  // and its promise afterwards. The worker waits for the same promise, so the status is in the
  // store when this function returns.
  await until(() => restored.mock.results.length > 0);
  await restored.mock.results[0]?.value;
  restored.mockRestore();
}

async function signOut(): Promise<void> {
  store.dispatch(session.logout());
  await until(() => store.getState().auth.accessToken === '');
}

test('a ride pauses when its rider logs out, is still there when they return, and is hidden from other riders', async () => {
  for (const name of ['ada', 'tomas']) await localServices.signUp(name);
  jest.spyOn(backgroundLocation, 'start').mockResolvedValue();
  const stop = jest.spyOn(backgroundLocation, 'stop').mockResolvedValue();

  await signIn('ada');
  expect(status()).toBe(NONE);
  await recorder.start();
  expect(status()).toBe(TRACKING);
  // Forgets earlier calls, so that the expectation below is met only by a stop that the logout
  // causes.
  stop.mockClear();
  await signOut();
  expect(stop).toHaveBeenCalled();
  expect(status()).toBe(NONE);

  await signIn('ada');
  // The ride was TRACKING at the logout. PAUSED shows that it was paused and not simply resumed.
  expect(status()).toBe(PAUSED);
  await signOut();

  await signIn('tomas');
  expect(status()).toBe(NONE);
  await signOut();
  await signIn('ada');
  expect(status()).toBe(PAUSED);

  // Deleting the account deletes the ride.
  store.dispatch(session.logout('deleted'));
  // `signOut` would dispatch a logout without 'deleted', so this waits for the empty token itself.
  await until(() => store.getState().auth.accessToken === '');
  await signIn('ada');
  expect(status()).toBe(NONE);
  await signOut();
});
