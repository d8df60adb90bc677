import { devices } from 'playwright-core';
import { phones } from './phone';

const { open } = phones();

it.each([
  ['upright', {}],
  ['on its side', devices['Pixel 7 landscape']],
])('fills the window of a phone %s', async (_, phone) => {
  const page = await open(phone);
  await page.getByRole('heading', { name: 'Brumo' }).waitFor();
  expect(await page.locator('iframe').count()).toBe(0);
});

it('stands in a phone on a computer', async () => {
  const page = await open(devices['Desktop Chrome']);
  const frame = page.frameLocator('iframe');
  await frame.getByRole('heading', { name: 'Brumo' }).waitFor();
  expect(await frame.locator('body').evaluate(() => innerWidth)).toBe(390);
});
