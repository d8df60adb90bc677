/** @localServices */
import type { Store } from '@reduxjs/toolkit';
import { createAction } from '@/api/actions';
import { http } from '@/api/http';
import { authenticate } from '@/api/session';
import { v1ApiUrl, v2ApiUrl } from '@/api/urls';
import { createBrumoStore } from '@/appStore';
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import { IDP } from '@/model/community';
import type { RiderProfile } from '@/model/records';
import * as authentication from '@/platform/authentication';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { actionCreators as session } from '@/store/auth/authSlice';
import { signInWithFirebase } from '@/store/auth/signInWithFirebase';
import { actionCreators as boot } from '@/store/bootSlice';
import type { RootState } from '@/store/state';
import { localServices, receivedCommands, stageFault } from '../../test/localServices';
import { allowLogged } from '../../test/logged';
import { mockAppState } from '../../test/mockAppState';
import { mockConnection } from '../../test/mockConnection';
import { pause, until } from '../../test/until';
import { connectToServer } from './connectToServer';
import { keepWaitingLink } from './deepLinks';
import { isSignedIn } from './isSignedIn';
import { startUp } from './startUp';

/**
 * Checks how a session is continued, refreshed and ended, with the real store and HTTP client
 * talking to the local server. Most tests put a session in the store with `signIn`, call `startUp`
 * and then watch the store, the requests or Firebase. The hooks and tests share `store` and
 * `stop`: a test that starts something assigns its cleanup to `stop`, which runs after the logout
 * that follows each test.
 */
const { getCurrentUser } = authentication;

let store: Store<RootState>;
let stop = () => {};
let setAppState: ReturnType<typeof mockAppState>;

beforeAll(async () => {
  // A test may end, and sign its rider out, while the device is still being registered.
  allowLogged('permission_denied', 'Permission denied');
  // `signIn` relies on these accounts, which all tests share.
  await localServices.signUp('ada');
  await localServices.signUp('ben');
});

beforeEach(() => {
  setAppState = mockAppState();
  ({ store } = createBrumoStore());
  connectToServer(store);
});

// The wait for Firebase keeps the next test from starting with this rider still signed in. Faults
// that no request has used up are removed as well, or they would hit a later test.
afterEach(async () => {
  store.dispatch(session.logout());
  await until(() => !getCurrentUser());
  stop();
  await localServices.request('DELETE ../local/faults');
  jest.restoreAllMocks();
});

it('continues a stored session whose access token is refused', async () => {
  // Only the access token is replaced. The refresh token stays valid, so the session can be
  // rescued.
  const { profile } = await signIn('ada', { accessToken: 'refused' });
  // Spied on after the sign-in, so that only later requests count. Both reads below are sent with
  // the refused token, yet they must share one refresh.
  const refreshes = jest.spyOn(http, 'post');
  stop = startUp(store);
  const responses = await Promise.all([1, 2].map(() => http.get<RiderProfile>(`${v2ApiUrl}/profiles`)));

  expect(responses.map(({ data }) => data._id)).toEqual([profile._id, profile._id]);
  expect(refreshes.mock.calls.filter(([url]) => url.endsWith('/session/token'))).toHaveLength(1);
  // Gives a late logout the time to show itself before the rider is expected to be still signed
  // in.
  await pause();
  expect(isSignedIn(store.getState())).toBe(true);
});

it('shows an error to a rider whose session cannot be refreshed', async () => {
  // Event names and rider ids go into one list, so that their order can be compared.
  const counted: unknown[] = [];
  jest.spyOn(usageAnalytics, 'logEvent').mockImplementation((name) => void counted.push(name));
  // With an expiry one second ago, given in seconds here, and no refresh token, the session can
  // only be ended.
  await signIn('ada', { refreshToken: '', expiresAt: Date.now() / 1000 - 1 });
  jest.spyOn(usageAnalytics, 'setUserId').mockImplementation((id) => void counted.push(id));
  stop = startUp(store);
  await until(() => store.getState().auth.accessToken === '');
  // The event still belongs to the rider.
  expect(counted[counted.indexOf(null) - 1]).toBe('logout_forced_by_expiration');
  expect(store.getState().notificationBar.errorMessage).toBe('Please login again for security');
});

it('lets a rider sign in anew whose stored session has lost its user', async () => {
  // The response's tokens stay and only its user is blank. Unlike the session above, this one has
  // to end without an error message.
  await signIn('ada', { user: { _id: '', email: '', profile: '', idp: IDP.BRUMO }, expiresAt: 1 });
  expect(isSignedIn(store.getState())).toBe(false);
  stop = startUp(store);
  await until(() => store.getState().auth.refreshToken === undefined);
  expect(store.getState().notificationBar.errorMessage).toBe('');
});

it('leaves a visitor alone who comes back in the middle of a sign-in', async () => {
  // The flag serves as a trace of a logout, which resets it. The first half proves this with the
  // logout of a start without a session; the second half expects the flag to survive the return to
  // the application.
  const { setFirstSession } = session;
  const isUntouched = () => store.getState().auth.firstSession;
  store.dispatch(setFirstSession(true));
  stop = startUp(store);
  await until(() => !isUntouched());

  store.dispatch(setFirstSession(true));
  setAppState('background');
  setAppState('active');
  await pause();
  expect(isUntouched()).toBe(true);
});

it('forgets the link that waits for the end of a rider’s setup when they sign out', async () => {
  // Only the handling of links runs here, without the rest of the start.
  stop = keepWaitingLink(store);
  await signIn('ada');
  store.dispatch(boot.setDynamicLink('/?route=Club&clubId=42'));
  store.dispatch(session.logout());
  await until(() => !store.getState().auth.accessToken);
  expect(store.getState().boot.dynamicLink).toBe('');
});

it('keeps a rider who signs in while it still looks for the last one', async () => {
  // The promise's executor runs at once, so `setKnown` is the real resolver by the time it is
  // called. Until then the start can't learn whom Firebase knows, and the sign-in overlaps with
  // it.
  let setKnown = () => {};
  const isKnown = new Promise<void>((resolve) => {
    setKnown = resolve;
  });
  jest.spyOn(authentication, 'authReady').mockReturnValue(isKnown);
  stop = startUp(store);
  const signingIn = signIn('ada');
  await pause(200);
  setKnown();
  await signingIn;
  await pause();
  expect(getCurrentUser()?.uid).toBe(store.getState().auth.user.profile);
  expect(isSignedIn(store.getState())).toBe(true);
});

it('keeps a rider whom Firebase has lost, and signs them in to it again', async () => {
  const { profile } = await signIn('ada');
  // Signs out of Firebase only; the store keeps its session.
  await authentication.signOut();
  stop = startUp(store);
  await until(() => getCurrentUser()?.uid === profile._id);
  expect(isSignedIn(store.getState())).toBe(true);
});

it.each([403, 422])(
  'ends a refused session (%i), and sends after the next sign-in what the rider did before',
  async (status) => {
    allowLogged('unauthorized');
    await signIn('ada');
    await stageFault('POST api/v1/session/token', { status });
    loseAccessToken();
    // The status in the theme tells the command of one run from that of the other.
    const change = createAction(ActionTypes.SAVE_SETTINGS, { theme: `after ${status}` });
    // The caller gets an error although the command isn't lost: it must reach the server after the
    // next sign-in.
    await expect(change).rejects.toThrow(SessionEnded);
    expect(store.getState().auth.accessToken).toBe('');

    await signIn('ada');
    stop = startUp(store);
    await until(async () =>
      expect((await receivedCommands(ActionTypes.SAVE_SETTINGS)).at(-1)?.data).toEqual({
        theme: `after ${status}`,
      }),
    );
  },
);

it('drops a refresh that comes after another rider signed in, and repeats no request under the id of the next', async () => {
  await signIn('ada', { accessToken: 'refused' });
  stop = startUp(store);
  // The refresh of the start has to be over before the delay is staged, or it could use up the
  // delay meant for the next one.
  await until(() => store.getState().auth.accessToken !== 'refused');

  await stageFault('POST api/v1/session/token', { delayMs: 300 });
  loseAccessToken();
  // Catching at once turns the failure into a value, since the request may fail long before it is
  // awaited below.
  const request = http.get(`${v2ApiUrl}/profiles`).catch((error) => error);
  // Lets the request be refused and its refresh begin, so that the logout and Ben's sign-in fall
  // within the 300 ms delay.
  await pause();
  store.dispatch(session.logout());
  await until(() => !store.getState().auth.accessToken && !getCurrentUser());
  const ben = await signIn('ben');

  expect(await request).toBeInstanceOf(SessionEnded);
  expect(store.getState().auth).toMatchObject({ accessToken: ben.accessToken, user: ben.user });
});

it('reads what the server has after it has sent what the rider did without a connection', async () => {
  const setConnected = mockConnection();
  setConnected(false);
  await signIn('ada');
  stop = startUp(store);
  const { SAVE_SETTINGS } = ActionTypes;
  await stageFault(SAVE_SETTINGS, { drop: 'request' });
  // With this delay, a read sent right after the connection returns would overtake the command and
  // find the old setting, unless it waited for the outbox.
  await stageFault(SAVE_SETTINGS, { delayMs: 300 });
  // Not awaited, since the command can't get through before the connection is back.
  void createAction(SAVE_SETTINGS, { isMetric: true });
  await pause(200);
  setConnected(true);
  const { data } = await http.get(`${v1ApiUrl}/profiles/settings`);
  expect(data).toMatchObject({ isMetric: true });
});

/** From now on the server refuses the application's requests until it has refreshed the session. */
function loseAccessToken(): void {
  // The refresh token is kept, so the next refused request can start a refresh.
  const { refreshToken = '' } = store.getState().auth;
  store.dispatch(session.refreshTokenSuccess({ accessToken: 'refused', refreshToken }));
}

/**
 * Signs in to the server, then to Firebase, and stores the session last. `changes` alter only what
 * the store gets; the returned response stays as the server sent it, so tests can compare with it.
 */
async function signIn(name: string, changes: object = {}) {
  const response = await authenticate({ email: `${name}@example.com`, password: `${name}-rides` });
  await signInWithFirebase(response.firebaseToken ?? '');
  store.dispatch(session.loginSuccess({ ...response, ...changes }));
  return response;
}
