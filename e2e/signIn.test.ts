/*
 * Drives the sign-in screens in a browser: password, Facebook, Apple, remembered credentials,
 * session refresh, a second tab, and links into the application. Tests that need a running session
 * get it from `openSignedIn`; the others begin at the first screen. Results are read from the
 * screen, from the page's requests, or from `auth` and `myProfile` in `localStorage`. The helpers
 * at the end also alter the stored session, which the tests follow with a reload so that the page
 * starts from it.
 */
import type { Page } from 'playwright-core';
import { phones } from './phone';
import { signIn, submitCredentials } from './rider';

const phone = phones();
const LENA = 'lena@brumo.example';
const TOMAS = 'tomas@brumo.example';

it('signs in, and stays signed in', async () => {
  const page = await openSignedIn(LENA);
  // A reload clears the page's memory, so the rider can only still be signed in through what the
  // browser has stored.
  await page.reload();
  await feed(page).waitFor();
  await waitForProfileOf(page, 'Lena');
});

it('remembers the credentials of riders who want it, once the server has accepted them', async () => {
  const page = await phone.open();
  // Reads both fields anew at each call, so the same function serves after the refused, the
  // remembered and the forgotten sign-in.
  const remembered = () =>
    Promise.all([emailField(page).inputValue(), page.getByLabel('Enter your password').inputValue()]);
  const rememberMe = page.getByRole('checkbox', { name: 'Remember Me' });

  await page.getByRole('button', { name: 'Login' }).click();
  await submitCredentials(page, LENA, 'wrong');
  // The message covers the back button until it is tapped away.
  const message = page.getByText("We couldn't find those credentials");
  await message.click();
  await message.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Login' }).click();
  expect(await remembered()).toEqual(['', '']);

  await submitCredentials(page, LENA, 'brumbrum');
  await logOut(page);
  await page.getByRole('button', { name: 'Login' }).click();
  // The stored credentials may arrive after the form is drawn, so a value is awaited before both
  // fields are compared.
  await page.waitForFunction(() => document.querySelector('input')?.value !== '');
  expect(await remembered()).toEqual([LENA, 'brumbrum']);

  // The option was on until now, as the filled fields have just shown, so this tap turns it off.
  // The fields still hold the credentials, and the button alone submits them.
  await rememberMe.click();
  await page.getByRole('button', { name: "Let's Ride!" }).click();
  await logOut(page);
  await page.getByRole('button', { name: 'Login' }).click();
  // Empty fields give no value to wait for. The checkbox shows that the form is there.
  await rememberMe.waitFor();
  expect(await remembered()).toEqual(['', '']);
});

it('gives up on a server that takes too long, and lets the rider try again', async () => {
  const page = await phone.open();
  // Puts the page's timers under the test's control before the request starts its time limit.
  // `fastForward` then lets 15 seconds pass at once.
  await page.clock.install();
  await page.getByRole('button', { name: 'Login' }).click();
  // A handler that neither answers nor continues leaves the request pending. `times: 1` limits it
  // to the first login, so the second attempt reaches the server.
  const leaveWaiting = () => {};
  await page.route('**/session/login', leaveWaiting, { times: 1 });
  await submitCredentials(page, LENA, 'brumbrum');
  await page.clock.fastForward(15_000);
  await page.getByText('Something went wrong, please try again').waitFor();
  await submitCredentials(page, LENA, 'brumbrum');
  await feed(page).waitFor();
});

it('has a mail sent to riders who forgot their password', async () => {
  const page = await phone.open();
  await page.getByRole('button', { name: 'Login' }).click();
  await page.getByRole('link', { name: 'Forgot Your Password?' }).click();
  const send = page.getByRole('button', { name: 'Send Request' });
  await emailField(page).fill('lena');
  await send.click();
  await page.getByText('Sorry, the email sent is not valid').waitFor();
  // Spaces around the address must not make it invalid, unlike the bare name above.
  await emailField(page).fill(` ${LENA} `);
  await send.click();
  await page.getByText(`We've emailed instructions to ${LENA}`).waitFor();
});

it('signs up riders from Facebook who accept the terms, and never exposes their token', async () => {
  const page = await phone.open();
  await page.getByRole('button', { name: 'Sign Up' }).click();
  await page.getByRole('button', { name: 'Continue with Facebook' }).click();
  // The wait is set up before the tap that causes the response; set up afterwards, it could miss
  // it.
  const login = page.waitForResponse('**/graph.facebook.com/login');
  await page.getByRole('button', { name: 'Continue as Nora Lindqvist' }).click();
  const { accessToken } = await (await login).json();
  await page.getByText('Nora Lindqvist', { exact: true }).waitFor();
  // Joins the address, the history state and both storages into one string, so that a single
  // search covers them. The text of the local events is added below.
  const traces = await page.evaluate(() =>
    JSON.stringify([location.href, history.state, { ...localStorage }, { ...sessionStorage }]),
  );
  const events = await fetch(`${phone.services.origin}/local/events`);
  expect(traces + (await events.text())).not.toContain(accessToken);

  const opening = page.waitForEvent('popup');
  await page.getByRole('link', { name: "Brumo's Terms of Service" }).click();
  const terms = await opening;
  await terms.getByRole('heading', { name: "Brumo's Terms of Service" }).waitFor();
  await terms.close();
  await page.getByRole('checkbox', { name: /Terms of Service/ }).click();
  await page.getByRole('button', { name: 'LETS RIDE!' }).click();
  await waitForSignInWith(page, 'facebook');
});

it('signs riders in with Apple', async () => {
  const page = await phone.open();
  await page.getByRole('button', { name: 'Login' }).click();
  const apple = page.getByRole('button', { name: 'Continue with Apple' });
  // The first attempt is cancelled, and the same button must then still lead to a sign-in.
  await apple.click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await apple.click();
  await page.getByRole('button', { name: 'Continue as Ivy Castellan' }).click();
  await waitForSignInWith(page, 'apple');
});

it('refreshes a refused token unnoticed, and an expired one at the start', async () => {
  const page = await openSignedIn(LENA);
  // Only the token is replaced. `auth` keeps its expiry time, so the page has to learn from the
  // server's refusal that a refresh is needed.
  await page.evaluate(() => localStorage.setItem('session.accessToken', 'refused'));
  const refreshes = countRefreshes(page);
  await page.reload();
  await page.getByRole('button', { name: /^Notifications.*\d/ }).waitFor();
  // However many requests were refused during the start, they may cause only one refresh.
  expect(refreshes()).toBe(1);

  await expireSession(page);
  await page.reload();
  await feed(page).waitFor();
  // `expireSession` has set the expiry to 1. A time in the future shows that a new session has
  // been stored.
  await page.waitForFunction(() => JSON.parse(localStorage.auth).expiresAt > Date.now());
});

it('asks for a new sign-in when the session cannot be refreshed', async () => {
  const page = await openSignedIn(LENA);
  await expireSession(page);
  // Staged after the sign-in, so that it hits the refresh which the expired session needs at the
  // next start.
  await phone.stageFault('POST api/v1/session/token', { status: 401 });
  await page.reload();
  await page.getByRole('button', { name: 'Login' }).waitFor();
  await page.getByText('Please login again for security').waitFor();
});

it('stays signed in in both tabs of a browser when Firebase fails, and signs both out and in together', async () => {
  const page = await openSignedIn(LENA);
  // Pages of one context share their storage, like two tabs of a browser.
  const other = await page.context().newPage();
  await other.goto(page.url());
  await feed(other).waitFor();

  // Without the CORS header, the browser would keep a cross-origin response from the page, which
  // would then see a network error instead of the status 503.
  const fault = {
    status: 503,
    headers: { 'Access-Control-Allow-Origin': '*' },
    json: { error: { code: 503, message: 'UNAVAILABLE' } },
  };
  await page.route('**/accounts:lookup*', (route) => route.fulfill(fault), { times: 1 });
  // After the failed lookup, the page is expected to sign in to Firebase with a custom token. The
  // test logs out only once that has been answered.
  const firebaseSignIn = page.waitForResponse('**/accounts:signInWithCustomToken*');
  await page.reload();
  await firebaseSignIn;
  await logOut(page);
  // Nothing is tapped in the second tab: it has to notice the sign-out, and the sign-in below, by
  // itself.
  await other.getByRole('button', { name: 'Login' }).waitFor();

  await signIn(page, TOMAS);
  await feed(other).waitFor();
});

it('shows the first posts before Firebase has loaded, and still signs out of it', async () => {
  const page = await openSignedIn(LENA);
  // The promise's executor runs at once and replaces this placeholder, so `allowDownload` releases
  // the held-back script as soon as it is called.
  let allowDownload = () => {};
  const isAllowed = new Promise<void>((done) => {
    allowDownload = done;
  });
  await page.route('**/firebaseAuth-*', (route) => isAllowed.then(() => route.continue()));
  // Collected from here on, after the sign-in, so that only the requests of the reload are
  // counted.
  const requestedPaths: string[] = [];
  page.on('request', (request) => requestedPaths.push(new URL(request.url()).pathname));
  await page.reload();
  await page.getByRole('link', { name: 'Samir B.' }).first().waitFor();
  // Both were requested before the list was mounted, and the list has not requested them again.
  expect(requestedPaths.filter((path) => /\/(feed|pinned)/.test(path))).toHaveLength(2);

  // The script is still held back during this sign-out. Firebase's stored user can therefore only
  // be removed after the download, which is what the last wait checks.
  await logOut(page);
  allowDownload();
  await page.waitForFunction(
    () => !Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')),
  );
});

it('leaves nothing of a rider to the next one on the same phone', async () => {
  const page = await openSignedIn(LENA);
  const lena = await page.evaluate(() => JSON.parse(localStorage.myProfile)._id);
  await logOut(page);
  // Searches every stored value for the rider's id, under whatever key it may be. It waits because
  // the clearing may end after the first screen appears.
  await page.waitForFunction((id) => !JSON.stringify(localStorage).includes(id), lena);

  await signIn(page, TOMAS);
  await waitForProfileOf(page, 'Tomas');
});

describe('a link', () => {
  // Used both as the query of a first address and as the hash of a running page.
  const CLUB = '?route=Club&clubId=42';
  const club = (page: Page) => page.getByRole('heading', { name: 'Club', exact: true });

  it('that came before the sign-in opens after it, also when that takes two tries, and only once', async () => {
    const page = await phone.open({}, `/${CLUB}`);
    await page.getByRole('button', { name: 'Login' }).waitFor();
    await page.waitForFunction(() => location.search === '');
    // The link has already left the address, so after this reload it can only come from what the
    // page has kept.
    await page.reload();
    await page.getByRole('button', { name: 'Login' }).click();
    await submitCredentials(page, LENA, 'wrong');
    await page.getByText("We couldn't find those credentials").waitFor();
    await submitCredentials(page, LENA, 'brumbrum');
    await club(page).waitFor();
    // The link is used up once it has opened, so the next start must show the feed.
    await page.reload();
    await feed(page).waitFor();
  });

  it('opens while Brumo runs', async () => {
    const page = await openSignedIn(LENA);
    // A new hash does not load the page again, so the running application has to react to the
    // change.
    await page.evaluate((link) => {
      location.hash = link;
    }, CLUB);
    await club(page).waitFor();
  });
});

async function openSignedIn(email: string): Promise<Page> {
  const page = await phone.open();
  await signIn(page, email);
  await feed(page).waitFor();
  return page;
}

/**
 * The confirmation has a button of the same name, hence the search within the dialog. The final
 * wait lets callers go on from the first screen.
 */
async function logOut(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('button', { name: 'Login' }).waitFor();
}

const emailField = (page: Page) => page.getByRole('textbox', { name: 'Enter your email' });

/**
 * While nothing is stored, the empty object makes the comparison false, and the wait goes on
 * instead of failing.
 */
const waitForSignInWith = (page: Page, provider: string) =>
  page.waitForFunction((idp) => JSON.parse(localStorage.auth ?? '{}').user?.idp === idp, provider);

const feed = (page: Page) => page.getByRole('tab', { name: 'Feed' });

const waitForProfileOf = (page: Page, name: string) =>
  page.waitForFunction(
    (rider) => JSON.parse(localStorage.myProfile ?? '{}').username?.startsWith(rider),
    name,
  );

/**
 * Keeps the rest of the stored session and changes only its expiry, to a moment long before
 * `Date.now()`.
 */
const expireSession = (page: Page) =>
  page.evaluate(() => {
    localStorage.auth = JSON.stringify({ ...JSON.parse(localStorage.auth), expiresAt: 1 });
  });

/**
 * Returns a function, since the count goes on rising after this call. Requests made earlier are
 * not included.
 */
function countRefreshes(page: Page): () => number {
  let count = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/session/token')) count += 1;
  });
  return () => count;
}
