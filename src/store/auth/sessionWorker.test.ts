/** @localServices */
import { connectSession, http } from '@/api/http';
import { authenticate } from '@/api/session';
import { v2ApiUrl } from '@/api/urls';
import { logger } from '@/core/logger';
import type { Session } from '@/model/records';
import { getCurrentUser, signOut } from '@/platform/authentication';
import { localNotifications } from '@/platform/localNotifications';
import { networkState } from '@/platform/networkState';
import { createBrumoStore } from '@/store';
import { domainActionCreators } from '@/store/domain';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import { localServices } from '../../../test/localServices';
import { actionCreators as session } from './authSlice';
import { signInWithFirebase } from './signInWithFirebase';

const { store } = createBrumoStore();
const signedOut = store.getState();
const phone = { badge: 3 };

beforeAll(async () => {
  jest.useRealTimers();
  connectSession({
    getAccessToken: () => store.getState().auth.accessToken,
    renewAccessToken: async () => null,
  });
  for (const name of ['ada', 'tomas']) await localServices.signUp(name);
});

beforeEach(() => {
  jest.restoreAllMocks();
  jest.spyOn(localNotifications, 'setBadgeCount').mockImplementation(async (count) => {
    phone.badge = count;
  });
  jest.spyOn(localNotifications, 'cancelAllDisplayed').mockResolvedValue();
  // No test runs on a phone, so leaving the push service always fails.
  jest.spyOn(logger, 'warn').mockReturnValue();
});

async function signIn(name: string): Promise<Session> {
  const answer = await authenticate({ email: `${name}@example.com`, password: `${name}-rides` });
  await signInWithFirebase(answer.firebaseToken ?? '', answer.email);
  store.dispatch(session.loginSuccess(answer));
  return answer;
}

async function signOutCompletely(): Promise<void> {
  store.dispatch(session.logout());
  await until(() => store.getState().auth.accessToken === '');
}

const stage = (request: string, fault: object) =>
  localServices.ask('POST ../local/faults', { request, ...fault });

const until = async (isSo: () => boolean) => {
  while (!isSo()) await wait(5);
};
const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

test('the next rider on the phone finds nothing of the one before', async () => {
  const asked = jest.spyOn(http, 'request');
  const count = (path: string) => asked.mock.calls.filter(([{ url }]) => url?.endsWith(path)).length;

  const ada = await signIn('ada');
  store.dispatch(settings.saveSettings({ isMetric: true }));
  store.dispatch(domainActionCreators.profile.updateProfile({ _id: 'lena', username: 'lena' }));
  await until(() => store.getState().myProfile.availableRidingStyles.length > 0 && count('/settings') === 2);
  expect(getCurrentUser()?.uid).toBe(ada.profile._id);

  // An answer that is still on its way at the logout is hers too.
  await stage('GET api/v1/profiles/settings', { delayMs: 100 });
  store.dispatch(settings.getSettings());
  await signOutCompletely();
  await wait(150);
  expect(store.getState()).toEqual(signedOut);
  expect(getCurrentUser()).toBeNull();
  expect(phone.badge).toBe(0);

  asked.mockClear();
  const tomas = await signIn('tomas');
  await until(() => store.getState().myProfile.availableRidingStyles.length > 0);
  expect(store.getState()).toMatchObject({
    auth: { user: tomas.user },
    myProfile: { _id: tomas.profile._id },
    settings: { isMetric: false },
  });
  expect([count('/settings'), count('/ridingstyles')]).toEqual([1, 1]);
  await signOutCompletely();
});

test('what screens send as they close at a logout still speaks for the rider', async () => {
  const ada = await signIn('ada');
  const sent = new Promise<unknown>((answer) => {
    const stop = store.subscribe(() => {
      if (store.getState().auth.isAuthenticated) return;
      stop();
      answer(http.get(`${v2ApiUrl}/profiles`));
    });
  });
  await signOutCompletely();
  expect(await sent).toMatchObject({ data: { _id: ada.profile._id } });
});

describe('a refresh', () => {
  const REFRESH = 'POST api/v1/session/token';

  test('renews the tokens and takes up the session', async () => {
    const { refreshToken, accessToken } = await signIn('ada');
    await signOut();
    store.dispatch(session.refreshToken(refreshToken, true));
    await until(() => store.getState().auth.accessToken !== accessToken);
    expect(getCurrentUser()?.uid).toBe(store.getState().auth.user.profile);
    await signOutCompletely();
  });

  test.each([
    ['the answer', REFRESH],
    ["Firebase's answer", 'POST /identitytoolkit.googleapis.com/v1/accounts:signInWithCustomToken'],
  ])('has no effect when %s comes after the logout', async (_, request) => {
    const { refreshToken } = await signIn('ada');
    await signOut();
    await stage(request, { delayMs: 100 });
    store.dispatch(session.refreshToken(refreshToken, true));
    await wait(50);
    await signOutCompletely();
    await wait(150);
    expect(store.getState()).toEqual(signedOut);
    expect(getCurrentUser()).toBeNull();
  });

  test('does not hand the next rider the session of the one before', async () => {
    const { refreshToken } = await signIn('ada');
    await stage(REFRESH, { delayMs: 200 });
    store.dispatch(session.refreshToken(refreshToken, true));
    await signOutCompletely();
    const tomas = await signIn('tomas');
    await wait(250);
    expect(store.getState().auth).toMatchObject({ accessToken: tomas.accessToken, user: tomas.user });
    expect(getCurrentUser()?.uid).toBe(tomas.profile._id);
    await signOutCompletely();
  });

  test.each([
    ['signs out', 'with a connection', true],
    ['keeps the session', 'without one', false],
  ])('that fails %s %s', async (_, __, isOnline) => {
    jest.spyOn(logger, 'error').mockReturnValue();
    jest.spyOn(networkState, 'fetch').mockResolvedValue(isOnline);
    const { refreshToken } = await signIn('ada');
    await stage(REFRESH, { status: 500 });
    store.dispatch(session.refreshToken(refreshToken));
    await wait(100);
    expect(store.getState().auth.refreshToken).toBe(isOnline ? undefined : refreshToken);
    await signOutCompletely();
  });
});

test('a deleted account ends in a logout that says so; a refused deletion changes nothing', async () => {
  jest.spyOn(logger, 'error').mockReturnValue();
  const { user } = await signIn('ada');
  await stage('DELETE api/v1/accounts', { status: 500, userMessage: 'Not today' });
  store.dispatch(session.deleteAccount(user));
  expect(store.getState().isLoading).toBe(true);
  await until(() => !store.getState().isLoading);
  expect(store.getState().notificationBar.errorMessage).toBe('Not today');
  expect(store.getState().auth.user).toEqual(user);

  const start = Date.now();
  store.dispatch(session.deleteAccount(user));
  await until(() => store.getState().auth.accessToken === '');
  expect(Date.now() - start).toBeGreaterThanOrEqual(3_000);
  expect(store.getState().notificationBar.successMessage).toBe('Your account has been successfully deleted');
  expect(
    (await localServices.ask('POST v1/session/login', { email: user.email, password: 'ada-rides' })).status,
  ).toBe(401);
});
