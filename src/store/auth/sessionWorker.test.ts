/** @localServices */
import { createAction } from '@/api/actions';
import { http, RequestFailure } from '@/api/http';
import * as profiles from '@/api/profiles';
import { retryLimit } from '@/api/retries';
import * as sessions from '@/api/session';
import { connectSession } from '@/api/sessionConnection';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { Superseded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import type { SignInResult } from '@/model/records';
import * as authentication from '@/platform/authentication';
import { facebookLogin } from '@/platform/facebookLogin';
import { localNotifications } from '@/platform/localNotifications';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { domainActionCreators } from '@/store/domain';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { profileActionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import type { RootState } from '@/store/state';
import type { Fault } from '../../../server/local/faults';
import { holdNext } from '../../../test/holdNext';
import { localServices, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { pause, until } from '../../../test/until';
import { actionCreators as session } from './authSlice';
import { signInWithFirebase } from './signInWithFirebase';

/** Who is signed in to Facebook on this phone. */
const mockFacebook: { token: object | null } = { token: null };
// Jest hoists this call above the imports, so the factory runs before `mockFacebook` is
// initialised. That works because only the functions inside read the variable, when they are
// called. Jest also requires the "mock" prefix for a variable that a factory uses.
jest.mock('react-native-fbsdk-next', () => ({
  Settings: { initializeSDK() {} },
  LoginManager: {
    async logInWithPermissions() {
      mockFacebook.token = { accessToken: 'token', expirationTime: 1, userID: '7' };
      return { isCancelled: false };
    },
    logOut() {
      mockFacebook.token = null;
    },
  },
  AccessToken: { getCurrentAccessToken: async () => mockFacebook.token },
}));
// Runs after all imports, so only code that looks the module up later can find it.
Object.assign(globalThis.expo.modules, { Facebook: { start: async () => {} } });

const { getCurrentUser, signOut } = authentication;
let { store, persistor } = createBrumoStore();
let signedOut: RootState;

beforeAll(async () => {
  // The callbacks read the variable `store` at each call, so connecting once is enough although
  // every test gets a new store. The refresh here yields no token, which leaves new tokens to the
  // session's worker.
  connectSession({
    getRiderId: () => store.getState().auth.user.profile,
    getAccessToken: () => store.getState().auth.accessToken,
    refreshAccessToken: async () => null,
  });
  // Shared by the tests below. Those that delete an account sign up one of their own, or the later
  // ones could no longer sign in.
  for (const name of ['ada', 'tomas']) await localServices.signUp(name);
});

beforeEach(async () => {
  ({ store, persistor } = createBrumoStore());
  // A store takes over what an earlier one has persisted, so the snapshot has to wait for that. It
  // also explains why tests end signed out: a session left behind would be restored here and
  // become part of `signedOut`.
  await until(persistor.isRestored);
  signedOut = store.getState();
  jest.restoreAllMocks();
});

async function signIn(name: string): Promise<SignInResult> {
  const signedIn = await sessions.authenticate({ email: `${name}@example.com`, password: `${name}-rides` });
  // Firebase comes first, because `loginSuccess` sets `isAuthenticated`, which stands for both
  // sessions. Neither the reducer nor the worker for sign-ins would make up for it.
  await signInWithFirebase(signedIn.firebaseToken ?? '', signedIn.email);
  store.dispatch(session.loginSuccess(signedIn));
  return signedIn;
}

async function signOutCompletely(): Promise<void> {
  store.dispatch(session.logout());
  // `isAuthenticated` is false at the start of the logout already. The token only disappears with
  // the reset, after the storage is purged and the outside services are left, so this waits for
  // those steps, too.
  await until(() => store.getState().auth.accessToken === '');
}

test('the next rider on the phone finds nothing of the one before', async () => {
  const requests = jest.spyOn(http, 'request');
  const count = (path: string) => requests.mock.calls.filter(([{ url }]) => url?.endsWith(path)).length;

  const ada = await signIn('ada');
  await localNotifications.setBadgeCount(3);
  // She signed in with her e-mail address and uses Facebook for her friends only. The logout has
  // to end that session as well.
  await facebookLogin.logIn(['user_friends']);
  expect(await facebookLogin.getCurrentAccessToken()).toEqual(mockFacebook.token);
  store.dispatch(settings.setSettings({ isMetric: true }));
  store.dispatch(domainActionCreators.profile.updateProfile({ _id: 'lena', username: 'lena' }));
  // The sign-in itself requests the settings and the riding styles. Both requests have to be out
  // before the spy below is set, or it would hold the sign-in's request instead of the one this
  // test sends.
  await until(() => store.getState().myProfile.availableRidingStyles.length > 0 && count('/settings') === 1);
  expect(getCurrentUser()?.uid).toBe(ada.profile._id);

  // Set after the sign-in, so the single call with null expected below is the logout's.
  const setUserId = jest.spyOn(usageAnalytics, 'setUserId');
  // A response that arrives after the logout belongs to her, too.
  const release = holdNext(jest.spyOn(profiles, 'fetchSettings'), 'result');
  store.dispatch(settings.getSettings());
  await signOutCompletely();
  release();
  // Nothing is supposed to happen, so there is no condition to wait for. The pause gives the late
  // response its chance to reach the store.
  await pause();
  // Compares the whole state, so a slice that keeps anything of hers through the reset fails here.
  expect(store.getState()).toEqual(signedOut);
  expect(getCurrentUser()).toBeNull();
  expect(setUserId.mock.calls).toEqual([[null]]);
  expect(await localNotifications.getBadgeCount()).toBe(0);
  expect(mockFacebook.token).toBeNull();

  requests.mockClear();
  const tomas = await signIn('tomas');
  await until(() => store.getState().myProfile.availableRidingStyles.length > 0);
  expect(store.getState()).toMatchObject({
    auth: { user: tomas.user },
    myProfile: { _id: tomas.profile._id },
    settings: { isMetric: false },
  });
  // The workers restart at each logout. If one of the previous session were still running beside
  // its successor, a request would be counted twice.
  expect([count('/settings'), count('/ridingstyles')]).toEqual([1, 1]);
  await signOutCompletely();
});

test('requests of screens that close at a logout still use the session', async () => {
  const ada = await signIn('ada');
  const sent = new Promise<unknown>((done) => {
    const stop = store.subscribe(() => {
      // The logout clears this flag first and lets other code run before it touches the tokens.
      // The listener therefore sends its request in the short time in which the screens close.
      if (store.getState().auth.isAuthenticated) return;
      stop();
      done(createAction(ActionTypes.PROFILE_VIEW_UPDATE, { bio: 'Bye' }).catch(() => {}));
    });
  });
  await signOutCompletely();
  await sent;
  // Looks at the server's own table, because the store has forgotten the profile by now.
  expect(localServices.services.tables.profiles.get(ada.profile._id)?.bio).toBe('Bye');
});

test('after a restart, screens load their data before the session is refreshed', async () => {
  const { profile } = await signIn('ada');
  // Writes what is still pending, so that the second store finds the session in the storage.
  await persistor.flush();
  const restarted = createBrumoStore();
  await until(restarted.persistor.isRestored);
  // Both stores use the same storage. Without the pause, this one could write the session back
  // after the logout of the first has purged it.
  restarted.persistor.pause();
  // No sign-in or refresh has been dispatched to this store. The request is only answered because
  // a restored session starts the features' workers.
  restarted.store.dispatch(domainActionCreators.profile.requestAProfile(profile._id));
  await until(() => restarted.store.getState().domain.profiles[profile._id]?.initial === false);
  await signOutCompletely();
});

describe('a refresh', () => {
  test('refreshes the tokens and signs the rider in', async () => {
    const { refreshToken, accessToken } = await signIn('ada');
    // Ends the Firebase session alone; the store keeps its tokens. While a Firebase user exists, a
    // refresh skips the Firebase sign-in.
    await signOut();
    store.dispatch(session.refreshToken(refreshToken, true));
    await until(() => getCurrentUser() !== null);
    expect(store.getState().auth.accessToken).not.toBe(accessToken);
    expect(getCurrentUser()?.uid).toBe(store.getState().auth.user.profile);
    await signOutCompletely();
  });

  test('without a new access token keeps the session, and still signs the rider in to Firebase', async () => {
    const { refreshToken, firebaseToken } = await signIn('ada');
    await signOut();
    const { auth } = store.getState();
    // With neither an access token nor a profile, the response counts as the current session's,
    // but no tokens are stored. Only the Firebase sign-in is left to do.
    jest.spyOn(http, 'post').mockResolvedValueOnce({ status: 200, data: { firebaseToken } });
    store.dispatch(session.refreshToken(refreshToken, true));
    await until(() => getCurrentUser() !== null);
    expect(store.getState().auth).toEqual(auth);
    await signOutCompletely();
  });

  test('completes the profile after a restart, but never overwrites later changes', async () => {
    const { refreshToken, profile } = await signIn('ada');
    const refresh = async () => {
      const { accessToken } = store.getState().auth;
      store.dispatch(session.refreshToken(refreshToken));
      await until(() => store.getState().auth.accessToken !== accessToken);
    };
    localServices.services.tables.profiles.update(profile._id, { isAdmin: true });
    // The first refresh finds `initial` set, merges the server's profile and clears the flag. The
    // second one finds it cleared and leaves the profile alone, so the unsaved bio survives.
    await refresh();
    expect(store.getState().myProfile.isAdmin).toBe(true);
    store.dispatch(myProfile.updateMyProfile({ bio: 'Not saved yet' }));
    await refresh();
    expect(store.getState().myProfile.bio).toBe('Not saved yet');
    await signOutCompletely();
  });

  test('has no effect when its response arrives after the logout', async () => {
    const { refreshToken } = await signIn('ada');
    await signOut();
    const release = holdNext(jest.spyOn(sessions, 'refreshToken'), 'result');
    store.dispatch(session.refreshToken(refreshToken, true));
    await signOutCompletely();
    release();
    await pause();
    expect(store.getState()).toEqual(signedOut);
    expect(getCurrentUser()).toBeNull();
  });

  test('has no effect when the Firebase sign-in ends after the logout', async () => {
    const { refreshToken } = await signIn('ada');
    await signOut();
    const rejoin = jest.spyOn(authentication, 'signInWithCustomToken');
    const release = holdNext(rejoin);
    store.dispatch(session.refreshToken(refreshToken, true));
    // Once the call is made, the check before the Firebase sign-in has passed. The logout thus
    // falls between that check and the one after it, which has to sign the same user out again.
    await until(() => rejoin.mock.calls.length === 1);
    await signOutCompletely();
    release();
    await rejoin.mock.results[0]?.value;
    await until(() => !getCurrentUser());
    expect(store.getState()).toEqual(signedOut);
  });

  test('does not replace the session of the next rider', async () => {
    const { refreshToken } = await signIn('ada');
    const release = holdNext(jest.spyOn(sessions, 'refreshToken'), 'result');
    store.dispatch(session.refreshToken(refreshToken, true));
    await signOutCompletely();
    const tomas = await signIn('tomas');
    // The response carries Ada's profile while the session has the id of Tomas, so it is dropped
    // before its tokens are stored.
    release();
    await pause();
    expect(store.getState().auth).toMatchObject({ accessToken: tomas.accessToken, user: tomas.user });
    expect(getCurrentUser()?.uid).toBe(tomas.profile._id);
    await signOutCompletely();
  });

  // The last column tells whether the session survives. Only a refusal by the server ends it: 401,
  // 403 and 404 do, while 429, 503, a lost response and an empty one count as passing failures.
  test.each<[string, Partial<Fault>, boolean]>([
    ['is refused', { status: 401 }, false],
    ['is forbidden', { status: 403 }, false],
    ['is refused in another way', { status: 404 }, false],
    ['comes too often', { status: 429 }, true],
    ['gets a server error', { status: 503 }, true],
    ['gets no response', { drop: 'response' }, true],
    ['gets an empty response', { status: 204 }, true],
  ])('that %s (%j): the session continues: %s', async (_, fault, continues) => {
    const failed = jest.spyOn(logger, 'error').mockReturnValue();
    const { refreshToken, accessToken } = await signIn('ada');
    await stageFault('POST api/v1/session/token', fault);
    store.dispatch(session.refreshToken(refreshToken));
    // The worker logs the failure as its last step. A refresh dispatched earlier would be ignored,
    // since it handles one at a time.
    await until(() => failed.mock.calls.length === 1);
    const { notificationBar } = store.getState();
    if (continues) {
      // The old token is still valid.
      store.dispatch(session.refreshToken(refreshToken));
      await until(() => store.getState().auth.accessToken !== accessToken);
      expect(store.getState().notificationBar).toEqual(notificationBar);
      await signOutCompletely();
    } else {
      await until(() => !store.getState().auth.refreshToken);
      // A separate wait, because the message is added after the reset; added before, it would be
      // wiped with the rest of the state.
      await until(() => store.getState().notificationBar.errorMessage === 'Please login again for security');
    }
  });
});

test('a deleted account ends in a logout that says so; a refused deletion changes nothing', async () => {
  await localServices.signUp('ida');
  const { user } = await signIn('ida');
  await stageFault('DELETE api/v1/accounts', { status: 500, userMessage: 'Not today' });
  store.dispatch(session.deleteAccount(user));
  // Of a command that a newer one has replaced meanwhile.
  store.dispatch(notificationBar.addError(new Superseded()));
  // The error of the superseded command must not end the loading that belongs to the running
  // deletion.
  expect(store.getState().isLoading).toBe(true);
  await until(() => !store.getState().isLoading);
  expect(store.getState().notificationBar.errorMessage).toBe('Not today');
  expect(store.getState().auth.user).toEqual(user);

  const waiting = { basis: {}, form: {} };
  // Drafts outlast an ordinary logout, but a deletion removes those of the deleted rider. The
  // other rider's draft shows that it removes no more than that.
  for (const rider of [user.profile, 'bob'])
    store.dispatch(drafts.saveDraft(draftKey(rider, 'ride'), waiting));
  const start = Date.now();
  store.dispatch(session.deleteAccount(user));
  await until(() => store.getState().auth.accessToken === '');
  // The deletion runs side by side with a delay of 3,000 ms, and the logout waits for both,
  // however fast the server answers.
  expect(Date.now() - start).toBeGreaterThanOrEqual(3_000);
  expect(store.getState().drafts).toEqual({ [draftKey('bob', 'ride')]: waiting });
  expect(store.getState().notificationBar.successMessage).toBe('Your account has been successfully deleted');
  expect(
    (await localServices.request('POST v1/session/login', { email: user.email, password: 'ida-rides' }))
      .status,
  ).toBe(401);
});

test('a session that has ended elsewhere does not look like a deleted account', async () => {
  allowLogged('invalid_refresh_token');
  await localServices.signUp('hal');
  const { user } = await signIn('hal');
  store.dispatch(notificationBar.clearSuccess());
  // Hits the refresh that precedes each deletion. As nothing has been sent yet, `mayBeDeleted` is
  // unset, and the refusal reads as an ended session.
  await stageFault('POST api/v1/session/token', { status: 401 });
  await stageFault('DELETE api/v1/accounts', { status: 401 });
  store.dispatch(session.deleteAccount(user));
  await until(() => expect(store.getState().auth.accessToken).toBe(''));
  await until(() =>
    expect(store.getState().notificationBar.errorMessage).toBe('Please login again for security'),
  );
  expect(store.getState().notificationBar.successMessage).toBeFalsy();
});

test('a deletion without a response is noticed: at the next try, or when the server rejects the session', async () => {
  allowLogged('invalid_refresh_token');
  const isDeleted = () =>
    until(() =>
      expect(store.getState().notificationBar.successMessage).toMatch(/account has been .* deleted/),
    );
  store.dispatch(notificationBar.clearSuccess());
  await localServices.signUp('eve');
  const eve = await signIn('eve');
  // The server carries out the deletion, but its answer is lost. The next try then finds the
  // account gone, which counts as success.
  await stageFault('DELETE api/v1/accounts', { drop: 'response' });
  store.dispatch(session.deleteAccount(eve.user));
  await isDeleted();
  expect(store.getState().auth.accessToken).toBe('');

  await localServices.signUp('finn');
  const { user, refreshToken } = await signIn('finn');
  store.dispatch(notificationBar.clearSuccess());
  // Leaves no time for further tries, so the failure reaches the rider.
  jest.replaceProperty(retryLimit, 'ms', 0);
  const sendDelete = http.delete;
  // The deletion takes effect, yet the caller sees a network error. The outcome is unknown, so
  // `mayBeDeleted` stays true and the session continues.
  jest.spyOn(http, 'delete').mockImplementation(async (...request) => {
    await sendDelete(...request).catch(() => {});
    throw new RequestFailure('Network Error', '', 'ERR_NETWORK');
  });
  store.dispatch(session.deleteAccount(user));
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  expect(store.getState().auth.user).toEqual(user);
  // The server rejects the token of the deleted account. Together with `mayBeDeleted`, this
  // refusal is reported as a completed deletion.
  store.dispatch(session.refreshToken(refreshToken));
  await isDeleted();

  // Another request, or the next start, may notice the deletion before its response arrives.
  await localServices.signUp('gil');
  const gil = await signIn('gil');
  store.dispatch(notificationBar.clearSuccess());
  const onDeleted = jest.fn();
  jest.spyOn(http, 'delete').mockImplementation(async (...request) => {
    // Called only after the server has confirmed, so the refresh below is certain to meet a
    // deleted account. The promise that follows never settles, which keeps the deletion's worker
    // waiting.
    await sendDelete(...request).then(onDeleted);
    return new Promise(() => {});
  });
  await until(() => {
    // Ignored while the last deletion is still running.
    store.dispatch(session.deleteAccount(gil.user));
    expect(onDeleted).toHaveBeenCalled();
  });
  // Refreshes have a worker of their own, so this one is handled although the deletion still
  // hangs.
  store.dispatch(session.refreshToken(gil.refreshToken));
  await isDeleted();
});
