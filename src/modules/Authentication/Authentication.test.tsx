/** @localServices */

import { inspect } from 'node:util';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen } from '@testing-library/react-native';
import * as sessions from '@/api/session';
import { createBrumoStore } from '@/appStore';
import { IDP } from '@/model/community';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { SignedOutStack } from '@/navigation/SignedOutStack';
import { appleSignIn } from '@/platform/appleSignIn';
import { crashReports } from '@/platform/crashReports';
import { type FacebookToken, facebookLogin } from '@/platform/facebookLogin';
import { permissions } from '@/platform/permissions';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { holdNext } from '../../../test/holdNext';
import { localServices, stageFault } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { pause, until } from '../../../test/until';
import { withModals } from '../../../test/withModals';

/** New to the server in each test. */
const nora = { name: 'Nora Lindqvist', email: '' };
/** Must appear in none of the `reports`. */
const secrets = ['a-password'];
/** Everything that is sent to the developers: logs, analytics and crash reports. */
const reports = [
  ...(['log', 'info', 'debug', 'warn', 'error'] as const).map((level) => jest.spyOn(console, level)),
  jest.spyOn(crashReports, 'addBreadcrumb'),
  jest.spyOn(crashReports, 'captureException'),
  jest.spyOn(usageAnalytics, 'logEvent'),
];
/**
 * These spies are shared by all the tests, so their calls add up unless they are cleared; a test
 * that counts calls depends on that.
 */
const facebook = {
  logIn: jest.spyOn(facebookLogin, 'logIn').mockResolvedValue({ isCancelled: false }),
  logOut: jest.spyOn(facebookLogin, 'logOut').mockResolvedValue(),
  getToken: jest.spyOn(facebookLogin, 'getCurrentAccessToken'),
  refresh: jest.spyOn(facebookLogin, 'refreshCurrentAccessToken'),
};

let token: FacebookToken;
let brumo: ReturnType<typeof createBrumoStore>;
let count = 0;
beforeEach(async () => {
  brumo = createBrumoStore();
  for (const report of reports) report.mockReturnValue(undefined as never);
  count += 1;
  nora.email = `nora-${count}@example.com`;
  const requestAccount = async <T extends object>(service: string) =>
    (await localServices.request<T>(`POST ../${service}`, nora)).body;
  token = await requestAccount('graph.facebook.com/login');
  const account = await requestAccount<{ nonce: string; identityToken: string }>(
    'appleid.apple.com/auth/authorize',
  );
  jest.spyOn(appleSignIn, 'request').mockResolvedValue(account as never);
  // The list grows with each test and is not emptied, so tokens of earlier tests are searched for
  // as well.
  secrets.push(token.accessToken, account.nonce, account.identityToken);
  // Without this, the exact counts of sign-outs below would include those of earlier tests.
  facebook.logOut.mockClear();
  facebook.getToken.mockResolvedValue(token);
});

afterEach(async () => {
  // Pausing comes first: a write that is still pending could otherwise put the state back after
  // the purge, and the next test would start with it.
  brumo.persistor.pause();
  await brumo.persistor.purge();
});

/**
 * Reads `brumo` when it is called, so it gets the store that `beforeEach` has just made.
 */
const open = () =>
  renderInApp(
    <AppNavigationContainer>
      <SignedOutStack />
    </AppNavigationContainer>,
    brumo.store,
  );
const button = (name: string) => screen.getByRole('button', { name });
/**
 * Waits first, because a button may still be missing or disabled while a panel changes or a
 * request runs.
 */
const press = async (name: string) => {
  await until(() => expect(button(name)).toBeEnabled());
  fireEvent.press(button(name));
};
/**
 * Does not wait, unlike `press`: the caller must have made sure that the form is on the screen.
 */
const tick = (name: RegExp) => fireEvent.press(screen.getByRole('checkbox', { name }));

/**
 * Both parameters are the labels of the fields, which differ between login and sign-up. The typed
 * values are the same for both, and the password is the one listed in `secrets`.
 */
async function fillIn(email: string, password: string): Promise<void> {
  await until(() => screen.getByLabelText(email));
  fireEvent.changeText(screen.getByLabelText(email), nora.email);
  fireEvent.changeText(screen.getByLabelText(password), 'a-password');
}

/**
 * Each key is the request that its steps end in. It serves as the test's title, as the place of
 * the staged fault and as the path to look for in the reports.
 */
const signIns = {
  'POST api/v1/session/login': async () => {
    await press('Login');
    await fillIn('Enter your email', 'Enter your password');
    await press("Let's Ride!");
  },
  'POST api/v1/users': async () => {
    await press('Sign Up');
    await press('Continue with Email');
    await fillIn("What's your email", 'Make a password');
    tick(/I have read and agree/);
    await press('LETS RIDE!');
  },
  'POST api/v2/session/login/facebook': async () => {
    await press('Sign Up');
    await press('Continue with Facebook');
  },
  'POST api/v2/session/register/facebook': async () => {
    await press('Sign Up');
    await press('Continue with Facebook');
    // The name appears with the terms, once the server has found no account for this Facebook
    // user. Only the second request, after the terms, is the one named by the key.
    await until(() => screen.getByText(nora.name));
    tick(/I have read and agree/);
    await press('LETS RIDE!');
  },
  'POST api/v2/session/register/apple': async () => {
    await press('Login');
    await press('Continue with Apple');
  },
};

test.each(Object.entries(signIns))(
  '%s: a failure is shown, and reported without secrets',
  async (request, signIn) => {
    const { store } = open();
    await stageFault(request, { status: 503, userMessage: 'The garage is closed.' });
    await signIn();
    await until(() => expect(store.getState().notificationBar.errorMessage).toBe('The garage is closed.'));

    // By default `inspect` cuts off deeply nested objects, and a secret inside one would go
    // unnoticed; `depth: null` prints every level.
    const reported = inspect(
      reports.flatMap((report) => report.mock.calls),
      { depth: null },
    );
    // Shows that the failure was reported at all, without which the search for secrets would prove
    // little. "POST api/v1/users" is looked for as "/api/v1/users".
    expect(reported).toContain(request.replace('POST ', '/'));
    for (const secret of secrets) expect(reported).not.toContain(secret);
    expect(store.getState().auth).toMatchObject({ accessToken: '', firstSession: false });
  },
);

test('a sign-up whose response was lost signs in at the second try, but only with the right password', async () => {
  const { store } = open();
  // The server does create the account here, but the application only sees a failed request.
  await stageFault('POST api/v1/users', { drop: 'response' });
  await signIns['POST api/v1/users']();
  const message = () => store.getState().notificationBar.errorMessage;
  await until(() => expect(message()).toBeTruthy());

  const password = screen.getByLabelText('Make a password');
  // Whoever types another password must not get into the account that the lost response belongs
  // to.
  fireEvent.changeText(password, 'another-password');
  await press('LETS RIDE!');
  await until(() => expect(message()).toMatch(/account already exists/));

  fireEvent.changeText(password, 'a-password');
  // The fault is set on the login, not on the sign-up: the connection message below can only come
  // up if the repeated sign-up goes on to log in.
  await stageFault('POST api/v1/session/login', { drop: 'request' });
  await press('LETS RIDE!');
  await until(() => expect(message()).toMatch(/connection/));
  await press('LETS RIDE!');
  // The session counts as the first one although it came from a login, so the rider is still
  // treated as new.
  await until(() =>
    expect(store.getState().auth).toMatchObject({ isAuthenticated: true, firstSession: true }),
  );
});

test('Apple sends a name only once: it reaches the server although the first sign-in has failed', async () => {
  const { store } = open();
  await stageFault('POST api/v2/session/register/apple', { status: 503, userMessage: 'Later' });
  await press('Login');
  await press('Continue with Apple');
  await until(() => expect(store.getState().notificationBar.errorMessage).toBe('Later'));

  // Takes the full answer from the mock of `beforeEach`, to compare with later, before the next
  // line but one replaces it with an answer without name and e-mail.
  const account = await appleSignIn.request({ requestedScopes: [] });
  const nameless = { email: null, fullName: { givenName: null, familyName: null } };
  jest.spyOn(appleSignIn, 'request').mockResolvedValue({ ...account, ...nameless });
  const register = jest.spyOn(sessions, 'registerWithApple');
  await press('Continue with Apple');
  await until(() => expect(store.getState().auth.isAuthenticated).toBe(true));
  const { email, fullName } = account;
  // The second request must carry the details of the first answer, since the second answer had
  // only nulls.
  expect(register.mock.lastCall?.[0].userDetails).toMatchObject({ email, fullName });
  // After the successful sign-in, no key in the phone's storage may contain the Apple user's id
  // any more.
  expect(String(await AsyncStorage.getAllKeys())).not.toContain(account.user);
});

test('an iPhone asks for the tracking permission before it opens Facebook', async () => {
  const needsTracking = jest.replaceProperty(facebookLogin, 'needsTracking', true);
  // The check answers "denied" both times, so the outcome depends on the request: "blocked" ends
  // in the message, "granted" leads on to Facebook.
  jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  const requestPermission = jest.spyOn(permissions, 'request').mockResolvedValueOnce('blocked');
  // Earlier tests have opened Facebook through this spy, which would spoil the check that it was
  // not called.
  facebook.logIn.mockClear();
  const { store } = open();
  await press('Sign Up');
  await press('Continue with Facebook');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/allow tracking/));
  expect(facebook.logIn).not.toHaveBeenCalled();

  requestPermission.mockResolvedValueOnce('granted');
  await press('Continue with Facebook');
  await until(() => screen.getByText(nora.name));
  needsTracking.restore();
});

test('a new rider from Facebook signs up after accepting the terms, or is signed out of Facebook', async () => {
  // An expired token must not be used.
  facebook.getToken.mockResolvedValue({ accessToken: 'old', expirationTime: Date.now() });
  facebook.refresh.mockResolvedValue(token);
  const { store } = open();
  await press('Sign Up');
  await press('Continue with Facebook');
  await until(() => screen.getByText(nora.name));
  // One sign-out belongs to each way to the terms, and going back from them adds another.
  expect(facebook.logOut).toHaveBeenCalledTimes(1);
  await press('Back');
  expect(facebook.logOut).toHaveBeenCalledTimes(2);

  await press('Continue with Facebook');
  await until(() => screen.getByText(nora.name));
  expect(button('LETS RIDE!')).toBeDisabled();
  tick(/I have read and agree/);
  await press('LETS RIDE!');
  await until(() =>
    expect(store.getState().auth).toMatchObject({ isAuthenticated: true, firstSession: true }),
  );
  const { user } = store.getState().auth;
  expect(user).toMatchObject({ idp: IDP.FACEBOOK, email: nora.email });
  // Reads the server's own record. Only the terms were ticked, so the marketing question is stored
  // as "none" and not as consent.
  expect(localServices.services.tables.profiles.get(user.profile)).toMatchObject({
    TOSAgreements: { agreement: 'explicit', version: 5 },
    marketingAgreements: { agreement: 'none', version: 5 },
  });
  // The second way to the terms accounts for the third call, so a completed sign-up adds none.
  expect(facebook.logOut).toHaveBeenCalledTimes(3);
});

test('a sign-in that the rider has left signs nobody in later', async () => {
  const { store } = open();
  const register = jest.spyOn(sessions, 'signupWithFacebook');
  // Keeps the response back until `release` is called, so that the rider can leave while the
  // request is under way.
  const release = holdNext(register, 'result');
  await signIns['POST api/v2/session/register/facebook']();
  await press('Back');
  release();
  // Makes sure that the server did send a session; otherwise the empty token below would prove
  // nothing. The pause then gives the application time to use it wrongly.
  expect(await register.mock.results.at(-1)?.value).toHaveProperty('accessToken');
  await pause();
  expect(store.getState().auth.accessToken).toBe('');
});

test('cancelling at Facebook shows no error', async () => {
  facebook.logIn.mockResolvedValueOnce({ isCancelled: true });
  const { store } = open();
  await press('Sign Up');
  await press('Continue with Facebook');
  // Waiting for the second sign-out, the one after the cancelling, ensures that the attempt is
  // over before the absence of an error is checked.
  await until(() => expect(facebook.logOut).toHaveBeenCalledTimes(2));
  expect(store.getState().notificationBar.errorMessage).toBeFalsy();
});

test('a panel that is shown again while it slides out stays', async () => {
  open();
  await press('Sign Up');
  await press('< Back');
  // Longer than the 250 ms after which a panel that has left drops its children, so a late removal
  // would have hit the first panel by now.
  await pause(400);
  expect(button('Login')).toBeOnTheScreen();
  expect(screen.queryByText('Continue with Email')).toBeNull();
});

// The server may send `null` for a missing value.
test.each([
  ['Apple', 'registerWithApple', { payload: null }],
  ['Facebook', 'loginWithFacebook', { termsRequired: false }],
] as const)(
  'a rider with an account signs in with %s, below a single overlay',
  async (name, request, missing) => {
    const { session } = await localServices.signUp(`known-to-${name}`);
    // A real session of an existing account, with the empty value laid over it that each service's
    // response may contain.
    jest.spyOn(sessions, request).mockResolvedValueOnce({ ...session, ...missing } as never);
    const { store } = renderInApp(
      withModals(
        <AppNavigationContainer>
          <SignedOutStack />
        </AppNavigationContainer>,
      ),
      brumo.store,
    );
    await press('Login');
    await press(`Continue with ${name}`);
    await until(() => expect(store.getState().auth.isAuthenticated).toBe(true));
    // Leaves time for a second overlay to appear, and the count below includes hidden elements so
    // that none is missed.
    await pause();
    expect(screen.getAllByTestId('modal-backdrop', { includeHiddenElements: true })).toHaveLength(1);
  },
);
