import { phones } from './phone';
import { ride, rideAlongRoads } from './ride';
import { signIn } from './rider';

const phone = phones();

it('shows a ride while it is recorded, and keeps it until the rider is done with it', async () => {
  const page = await phone.open({ permissions: ['geolocation'] });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const cockpit = page.getByRole('dialog', { name: 'Track Ride' });
  const points = [...rideAlongRoads(3, 30)];
  await signIn(page, 'lena@brumo.example');
  await ride(page, points.splice(0, 1));
  await button('Create').click();
  await button('Track Ride').click();
  await button('Start Tracking').click();
  await button('Ok').click();
  await ride(page, points.splice(0, 40), { longest: 100 });
  await cockpit.getByLabel(/^Speed: [1-9]/).waitFor();
  await cockpit.getByLabel(/^Distance: [1-9]/).waitFor();

  // The ride goes on behind the other screens.
  await button('Back').click();
  await page.getByText('Tracking Active').click();
  await button('Pause').click();
  await button('Finish').click();
  await page.getByRole('textbox', { name: 'Title' }).waitFor();
  await button('Close').click();
  await page.getByText('Stopped').waitFor();

  // The list of past rides leads back here.
  await button('Options').click();
  await page.getByText('Past Rides').click();
  await page.getByText('My Rides').waitFor();
  await button('Back').click();
  await button('Resume').click();
  await button('Pause').waitFor();

  await button('Options').click();
  await page.getByText('Cancel Ride').click();
  await page.getByText('Yes, Cancel ride').click();
  await button('Start Tracking').waitFor();
  await button('Back').click();
  await button('Create').waitFor();
  expect(await page.getByText('Tap to Return').count()).toBe(0);
});
