import { phones } from './phone';

const { open } = phones();

it('fills the window of a phone', async () => {
  const page = await open();
  await page.getByRole('heading', { name: 'Brumo' }).waitFor();
  expect(await page.locator('iframe').count()).toBe(0);
});

it('stands in a phone on a wide window', async () => {
  const page = await open({ viewport: { width: 1280, height: 900 }, isMobile: false });
  const frame = page.frameLocator('iframe');
  await frame.getByRole('heading', { name: 'Brumo' }).waitFor();
  expect(await frame.locator('body').evaluate(() => innerWidth)).toBe(390);
});
