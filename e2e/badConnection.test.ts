import { riderId } from '../server/community/ids';
import { phones } from './phone';
import { signIn } from './rider';

const phone = phones();

test('a like is sent although its page is closed at once, or has no connection until the next start', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  const likes = () => phone.services.tables.likes.filter(({ source }) => source === riderId('lena')).length;
  const isLiked = (checked: boolean) => page.getByRole('checkbox', { name: /^Like: /, checked }).first();
  const before = likes();
  await isLiked(false).click();
  const url = page.url();
  await page.goto('about:blank');
  while (likes() === before) await page.waitForTimeout(50);

  await page.goto(url);
  await isLiked(true).waitFor();
  await page.context().setOffline(true);
  await isLiked(true).click();
  // Longer than the debounce of likes.
  await page.waitForTimeout(3_000);
  await page.goto('about:blank');
  expect(likes()).toBe(before + 1);
  await page.context().setOffline(false);
  await page.goto(url);
  await isLiked(false).waitFor();
  while (likes() !== before) await page.waitForTimeout(50);
});
