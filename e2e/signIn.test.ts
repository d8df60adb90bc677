import type { Page } from 'playwright-core';
import { phones } from './phone';

const phone = phones();
const LENA = 'lena@brumo.example';
const TOMAS = 'tomas@brumo.example';

it('signs in, and stays signed in', async () => {
  const page = await phone.open();
  await page.getByRole('button', { name: 'Login' }).click();
  await fillIn(page, LENA, 'wrong');
  await page.getByText("We couldn't find those credentials").waitFor();
  await fillIn(page, LENA, 'brumbrum');
  await feed(page).waitFor();

  await page.reload();
  await feed(page).waitFor();
  await belongsTo(page, 'Lena');
});

it('renews a refused token unnoticed, and an expired one at the start', async () => {
  const page = await signedIn(LENA);
  await page.evaluate(() => localStorage.setItem('session.accessToken', 'refused'));
  const renewals = countRenewals(page);
  await page.reload();
  await page.getByRole('button', { name: /^Notifications.*\d/ }).waitFor();
  expect(renewals()).toBe(1);

  await expire(page);
  await page.reload();
  await feed(page).waitFor();
  await page.waitForFunction(() => JSON.parse(localStorage.auth).expiresAt > Date.now());
});

it('asks for a new sign-in when the session cannot be renewed', async () => {
  const page = await signedIn(LENA);
  await expire(page);
  const fault = { request: 'POST api/v1/session/token', status: 401 };
  await fetch(`${phone.services.origin}/local/faults`, { method: 'POST', body: JSON.stringify(fault) });
  await page.reload();
  await page.getByRole('button', { name: 'Login' }).waitFor();
});

it('leaves nothing of a rider to the next one on the same phone', async () => {
  const page = await signedIn(LENA);
  const lena = await page.evaluate(() => JSON.parse(localStorage.myProfile)._id);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('button', { name: 'Login' }).waitFor();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(lena);

  await signIn(page, TOMAS);
  await belongsTo(page, 'Tomas');
});

describe('a link', () => {
  const CLUB = '?route=Club&clubId=42';
  const club = (page: Page) => page.getByRole('heading', { name: 'Club', exact: true });

  it('that came before the sign-in opens after it', async () => {
    const page = await phone.open({}, `/${CLUB}`);
    await signIn(page, LENA);
    await club(page).waitFor();
  });

  it('opens while Brumo runs', async () => {
    const page = await signedIn(LENA);
    await page.evaluate((link) => {
      location.hash = link;
    }, CLUB);
    await club(page).waitFor();
  });
});

async function signedIn(email: string): Promise<Page> {
  const page = await phone.open();
  await signIn(page, email);
  await feed(page).waitFor();
  return page;
}

async function signIn(page: Page, email: string): Promise<void> {
  await page.getByRole('button', { name: 'Login' }).click();
  await fillIn(page, email, 'brumbrum');
}

async function fillIn(page: Page, email: string, password: string): Promise<void> {
  await page.getByLabel('Enter your email').fill(email);
  await page.getByLabel('Enter your password').fill(password);
  await page.getByRole('button', { name: "Let's Ride!" }).click();
}

const feed = (page: Page) => page.getByRole('tab', { name: 'Feed' });

const belongsTo = (page: Page, name: string) =>
  page.waitForFunction(
    (rider) => JSON.parse(localStorage.myProfile ?? '{}').username?.startsWith(rider),
    name,
  );

const expire = (page: Page) =>
  page.evaluate(() => {
    localStorage.auth = JSON.stringify({ ...JSON.parse(localStorage.auth), expiresAt: 1 });
  });

function countRenewals(page: Page): () => number {
  let count = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/session/token')) count += 1;
  });
  return () => count;
}
