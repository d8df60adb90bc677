/*
 * Checks how the application opens on different devices, with a larger font and after failed
 * downloads. Where a test alters what the page receives, it sets up the interception first and
 * then reloads, because `open` has already loaded the page once.
 */
import { devices } from 'playwright-core';
import { phones } from './phone';
import { signIn } from './rider';

const { open } = phones();

it.each([
  ['upright', {}],
  ['on its side', devices['Pixel 7 landscape']],
])('fills the window of a phone %s', async (_, phone) => {
  const page = await open(phone);
  await page.getByRole('heading', { name: 'Brumo' }).waitFor();
  expect(await page.locator('iframe').count()).toBe(0);
});

it('is framed by a phone on a computer', async () => {
  const page = await open(devices['Desktop Chrome']);
  const frame = page.frameLocator('iframe');
  await frame.getByRole('heading', { name: 'Brumo' }).waitFor();
  expect(await frame.locator('body').evaluate(() => innerWidth)).toBe(390);
});

it("follows the browser's font size", async () => {
  const page = await open();
  // Changes the size on the root element: 125% of the usual 16px is the 20px expected below.
  await page.route(page.url(), async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace('<html', '<html style="font-size: 125%"');
    await route.fulfill({ response, body });
  });
  await page.reload();
  const title = page.getByRole('button', { name: 'Login' }).getByText('Login');
  expect(await title.evaluate((text) => getComputedStyle(text).fontSize)).toBe('20px');
});

it('retries a failed download', async () => {
  const page = await open();
  // Each request removes one entry. The first two are aborted; then `pop` gives `undefined`, and
  // the third request passes. The empty list at the end proves that both failures took place.
  const isLost = [true, true];
  // The riders' screens are preloaded; if that fails, they are requested once more when they are needed.
  await page.route('**/SignedIn-*', (route) => (isLost.pop() ? route.abort() : route.continue()));
  await page.reload();
  await signIn(page, 'lena@brumo.example');
  await page.getByRole('tab', { name: 'Search' }).waitFor();
  expect(isLost).toEqual([]);
});
