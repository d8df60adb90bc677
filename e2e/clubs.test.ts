import { phones } from './phone';
import { signIn } from './rider';

const phone = phones();

it('lets a rider into a new private club as soon as its owner approves', async () => {
  const [lena, tomas] = await Promise.all([phone.open(), phone.open()]);
  await signIn(lena, 'lena@brumo.example');
  await signIn(tomas, 'tomas@brumo.example');
  await lena.getByRole('tab', { name: 'Clubs' }).click();
  await lena.getByRole('button', { name: 'Create' }).click();
  await lena.getByRole('button', { name: 'New Club' }).click();
  await lena.getByRole('textbox', { name: 'Club Name' }).fill('Fog Before Breakfast');
  await lena.getByRole('switch', { name: 'Private Club' }).click();
  await lena.getByRole('button', { name: 'Save' }).click();
  await lena.getByText('Club Saved').waitFor();
  await lena.getByRole('button', { name: 'Manage Club' }).click();
  await lena.getByRole('button', { name: 'Manage Members' }).click();
  await lena.getByRole('tab', { name: 'Pending' }).click();
  await lena.getByText('No pending member requests').waitFor();

  await tomas.getByRole('tab', { name: 'Clubs' }).click();
  await tomas.getByRole('tab', { name: 'Discover' }).click();
  await tomas.getByPlaceholder('Search name, riding style or location').last().fill('fog before');
  await tomas.getByRole('button', { name: 'Request: Fog Before Breakfast' }).click();
  await tomas.getByRole('button', { name: /^Fog Before Breakfast/ }).click();
  await tomas.getByRole('button', { name: 'Pending Approval' }).waitFor();
  const invite = tomas.getByRole('button', { name: 'Invite a Rider' });
  expect(await invite.count()).toBe(0);

  // Each of them looks at a screen that the other one's action changes.
  await lena.getByRole('button', { name: 'Options: Tomas Ferrow' }).click();
  await lena.getByRole('button', { name: 'Approve Request' }).click();
  await invite.waitFor();
  await lena.getByText('No pending member requests').waitFor();
});
