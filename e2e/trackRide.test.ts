/*
 * Follows recorded rides from the first position to the saved post, with simulated positions from
 * `ride`. The first test cancels, pauses, resumes, saves and hides a ride while a second rider
 * looks on; the other saves one offline and expects it on the server after the next start. Both
 * take their positions from the front of one list with `splice`, so each stretch goes on where the
 * last one ended.
 */
import { riderId } from '../server/community/ids';
import { phones } from './phone';
import { ride, rideAlongRoads, startRide } from './ride';
import { signIn } from './rider';
import { swipe } from './swipe';

const phone = phones();

it('keeps a ride until its rider is done with it, and shows it to others until it is private', async () => {
  const page = await phone.open({ permissions: ['geolocation'] });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // Copied because `rideAlongRoads` returns a read-only list, and `splice` removes what has been
  // ridden.
  const points = [...rideAlongRoads(3, 30)];
  await signIn(page, 'lena@brumo.example');
  await ride(page, points.splice(0, 1));
  await startRide(page);
  await button('Options').click();
  await page.getByText('Cancel Ride').click();
  await page.getByText('Yes, Cancel ride').click();

  await button('Start Tracking').click();
  await button('Ok').click();
  // During the countdown there are no figures yet, and a bike that stands still has no speed.
  await button('Pause').waitFor();
  const cockpit = page.getByRole('dialog', { name: 'Track Ride' });
  // Waits for the sheet to be in this state. The button's `expanded` state tells raised from
  // lowered.
  const sheet = (isRaised: boolean) =>
    page.getByRole('button', { name: 'Ride Details', expanded: isRaised }).waitFor();
  await swipe(page, [200, 640], [200, 100]);
  await sheet(true);
  // The figures are awaited while the bike moves, since the speed may be gone after the last
  // position. The pattern wants a first digit from 1 to 9, so `Speed: 0` does not match.
  await Promise.all([
    ride(page, points.splice(0, 40), { longest: 100 }),
    cockpit.getByLabel(/^Speed: [1-9]/).waitFor(),
    cockpit.getByLabel(/^Distance: [1-9]/).waitFor(),
  ]);

  // The ride goes on behind the other screens, and the sheet keeps its height.
  await button('Back').click();
  await page.getByText('Tracking Active').click();
  await sheet(true);
  await swipe(page, [200, 300], [200, 800]);
  await sheet(false);
  // The browser reports nothing new, since the bike stands still.
  await page.getByTestId('user-position').waitFor();
  const warning = page.getByText('We need the location permission to track your ride');
  await page.context().clearPermissions();
  await warning.waitFor();
  await page.context().grantPermissions(['geolocation']);
  await warning.waitFor({ state: 'hidden' });
  await button('Pause').click();
  await button('Finish').click();
  await page.getByLabel('Title').fill('Bread and back');
  // Closing the form must not end the ride: it stays stopped and can be resumed.
  await button('Close').click();
  await page.getByText('Stopped').waitFor();

  // The list of past rides leads back here.
  await button('Options').click();
  await page.getByText('Past Rides').click();
  await page.getByText('My Rides').waitFor();
  await button('Back').click();
  await button('Resume').click();
  await button('Pause').click();
  await button('Finish').click();
  // The title is not filled in again after the form was closed, so the link below also shows that
  // it was kept.
  await button('Save').click();
  await page.getByRole('link', { name: 'Bread and back' }).click();
  expect(await page.getByText('Tap to Return').count()).toBe(0);
  // Once the ride is saved, its database must be gone from the device.
  const databases = await page.evaluate(async () => (await indexedDB.databases()).map(({ name }) => name));
  expect(databases.filter((name) => name?.startsWith('ride'))).toEqual([]);
  await button('View on map').click();
  await page.getByTestId('map').waitFor();

  const other = await phone.open();
  await signIn(other, 'tomas@brumo.example');
  await other.getByRole('link', { name: 'Bread and back' }).waitFor();

  await button('Back').click();
  await page.getByRole('button', { name: /^Options/ }).click();
  await button('Edit').click();
  await page.getByRole('switch', { name: 'Make ride private' }).click();
  await button('Save').click();
  await page.getByText('Only you can view this post.').waitFor();
  await other.reload();
  await other.getByRole('button', { name: 'Create' }).waitFor();
  expect(await other.getByRole('link', { name: 'Bread and back' }).count()).toBe(0);
});

it('saves a ride without a connection at the next start, when there is one', async () => {
  const page = await phone.open({ permissions: ['geolocation'] });
  // On a busy phone, the screens are not preloaded in idle time.
  await page.addInitScript(() => {
    // Returns a handle but never runs the callback, so work left for idle time does not happen.
    window.requestIdleCallback = () => 0;
  });
  // An init script only takes effect at the next page load.
  await page.reload();
  const points = [...rideAlongRoads(3, 30)];
  await signIn(page, 'lena@brumo.example');
  await ride(page, points.splice(0, 1));
  await startRide(page);
  await page.getByRole('button', { name: 'Pause' }).waitFor();
  await ride(page, points.splice(0, 10), { longest: 100 });
  await page.getByRole('button', { name: 'Pause' }).click();
  // Cut off only now, so the form and the message must appear without a connection.
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'Finish' }).click();
  await page.getByLabel('Title').fill('Out of reach');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText(/as soon as there is a connection/).waitFor();

  // Opened before the old page closes, in the same context and thus with the same storage. The
  // connection returns only after that close, so the old page cannot send the ride itself.
  const next = await page.context().newPage();
  const url = page.url();
  await page.close();
  await next.context().setOffline(false);
  await next.goto(url);
  // Looks directly into the server's table. The check for `userContent` skips posts of another
  // form.
  const saved = () =>
    phone.services.tables.posts.filter(
      ({ ownerId, data }) =>
        ownerId === riderId('lena') && 'userContent' in data && data.userContent?.title === 'Out of reach',
    );
  while (saved().length === 0) await next.waitForTimeout(50);
  await next.getByText('Tap to Return').waitFor({ state: 'hidden' });
  // Counted again after the ride has left the screen: it must not have been stored twice.
  expect(saved()).toHaveLength(1);
});
