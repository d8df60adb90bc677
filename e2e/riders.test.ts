/*
 * Plays two riders on two pages against the same services. One follows the other through the
 * screens, and the other finds him among her followers and blocks him. His page must then find
 * neither her profile nor a link to her. The steps alternate between the pages, so a saved command
 * or a visible message is awaited before the other page relies on it.
 */
import { riderId } from '../server/community/ids';
import { ActionTypes } from '../src/model/commands';
import { phones } from './phone';
import { signIn, waitForCommand } from './rider';

const phone = phones();

it('shows riders their followers, and hides them from riders whom they have blocked', async () => {
  // The key names the follower first. Without this entry Tomas does not follow Lena yet, so his
  // tap below creates it.
  phone.services.tables.follows.delete(`${riderId('tomas')}:${riderId('lena')}`);
  const [lena, tomas] = await Promise.all([phone.open(), phone.open()]);
  await signIn(lena, 'lena@brumo.example');
  await signIn(tomas, 'tomas@brumo.example');
  const linkToLena = tomas.getByRole('link', { name: 'Lena Maroth' });
  await linkToLena.first().click();
  // The change is debounced: it is sent after the last tap.
  const followIsSaved = waitForCommand(tomas, ActionTypes.SAVE_SUBSCRIBER);
  await tomas.getByRole('button', { name: 'FOLLOW: Lena Maroth', exact: true }).click();
  await followIsSaved;

  await lena.getByRole('tab', { name: 'Profile' }).click();
  await lena.getByRole('button', { name: /followers/ }).click();
  await lena.getByRole('button', { name: /^Tomas Ferrow/ }).click();
  await lena.getByRole('button', { name: 'Options', exact: true }).click();
  await lena.getByRole('button', { name: 'Block' }).click();
  await lena.getByRole('button', { name: 'Yes' }).click();
  await lena.getByText('Tomas Ferrow has been blocked').waitFor();

  await tomas.goto(`${phone.services.origin}/?route=Profile&profileId=${riderId('lena')}`);
  await tomas.getByText('Profile not found').waitFor();
  await tomas.getByRole('button', { name: 'Back' }).click();
  // Another rider's link shows that the list is drawn. A list that is still empty would also pass
  // the count of zero.
  await tomas.getByRole('link', { name: 'Samir B.' }).first().waitFor();
  expect(await linkToLena.count()).toBe(0);
});
