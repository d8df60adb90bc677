/*
 * Creates a notification with the server's own code and follows it through the page. The bell's
 * counter goes up by one, the entry in the list opens the follower's profile, and on the way back
 * the counter has its old value again.
 */
import { riderId } from '../server/community/ids';
import { notify } from '../server/features/notifications';
import { NotificationCategories } from '../src/model/notifications';
import { SignedInRoutes } from '../src/model/routes';
import { phones } from './phone';
import { signIn } from './rider';

const phone = phones();

test('a rider is notified of a new follower, and counters, list and server agree from then on', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  const bell = page.getByRole('button', { name: /^Notifications: \d/ });
  // Takes the first number in the label: "Notifications: 7" gives 7.
  const unreadCount = async () => Number((await bell.getAttribute('aria-label'))?.match(/\d+/)?.[0]);
  await bell.waitFor();
  const before = await unreadCount();

  // No push message reaches the phone before it has registered its token.
  const token = `/users/${riderId('lena')}/config/instanceId`;
  while (!phone.services.database.get(token)) await page.waitForTimeout(50);
  notify(phone.services, {
    to: riderId('lena'),
    author: riderId('tomas'),
    key: 'follows.follow',
    category: NotificationCategories.follow,
    route: SignedInRoutes.Profile,
    params: { profileId: riderId('tomas') },
    channels: ['followers'],
  });
  await page.getByRole('button', { name: `Notifications: ${before + 1}` }).click();
  await page
    .getByRole('link', { name: /^Tomas Ferrow followed you/ })
    .first()
    .click();
  await page.getByText('member since').waitFor();
  // Back from the profile to the list, then from the list to the bell. The wait in between keeps
  // the second step from coming too early.
  await page.goBack();
  await page.getByText('Mark all as read').waitFor();
  await page.goBack();
  await page.getByRole('button', { name: `Notifications: ${before}` }).waitFor();
});
