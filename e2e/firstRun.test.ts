/*
 * Walks new riders through the setup that follows the sign-up: name and photo, riding styles,
 * area, bike. The first test goes straight through, the second lets requests fail on the way and
 * repeats the step. `signUp` brings both to the page for the name, `addPhoto` and `describeBike`
 * fill in their parts. At the end the `_id` of the profile in localStorage leads to the rows in
 * the services' tables.
 */
import type { Page } from 'playwright-core';
import type { Bike, RiderProfile } from '../src/model/records';
import { phones } from './phone';

const phone = phones();
const PHOTO = 'assets/icon.png';

it('leads new riders from the sign-up to their first bike, and still has everything after a restart', async () => {
  const page = await signUp('mira@brumo.example');
  await nameField(page).fill('Mira Bergvall');
  await addPhoto(page);
  await press(page, 'Next');

  await page.getByRole('checkbox', { name: 'Vintage' }).click();
  await page.getByRole('checkbox', { name: 'Trail', exact: true }).click();
  await press(page, 'Next');

  // The second test leaves this page about the area with "Skip"; here the rider goes on to pick a
  // place.
  await press(page, 'Next');
  await page.getByRole('textbox').fill('Belv');
  await press(page, /^Belvento, /);
  await page.getByText('Would you like to find people near this location?').waitFor();
  await press(page, 'Next');

  await describeBike(page);
  await addPhoto(page);
  await press(page, 'Finish');
  await press(page, /^Connect/);
  await tab(page, 'Search').waitFor();

  await page.reload();
  await tab(page, 'Feed').waitFor();
  const mira = await ownProfile(page);
  expect(mira).toMatchObject({
    username: 'Mira Bergvall',
    location: { humanized: expect.stringMatching('Belvento') },
  });
  // The check above covers the phone's copy of the profile, the following ones what the server has
  // stored.
  const stored = phone.services.tables.profiles.get(mira._id);
  expect(stored?.avatarUrl).toMatch(`/images/Profile/${mira._id}/`);
  // Order counts in `toEqual`: Vintage was ticked before Trail.
  expect(stored?.ridingStyles.map(({ style }) => style)).toEqual(['Vintage', 'Trail']);
  // `toMatchObject` compares the length of arrays too, so this means exactly one bike with exactly
  // one picture.
  expect(bikesOf(mira._id)).toMatchObject([
    { make: 'Quillon', model: 'Heron 650', mediaGallery: { media: [{ url: expect.any(String) }] } },
  ]);
});

it('loses nothing when the server refuses, and opens the tabs at the next start for riders who have a name', async () => {
  const page = await signUp('jonte@brumo.example');
  await page.keyboard.press('Escape');
  await page.getByText('You must finish the onboarding process in order to exit').waitFor();
  // A restart in the middle of the setup leads back to its "Go!" button.
  await page.reload();
  await press(page, 'Go!');

  // Borrows the name of a rider in the community, so the test needs no fixed name that is taken.
  const [taken] = phone.services.tables.profiles.values();
  await nameField(page).fill(taken?.username ?? '');
  await addPhoto(page);
  await press(page, 'Next');
  await page.getByText('This name is taken').waitFor();

  // The photo isn't picked again. The check for exactly one picture at the end shows that the
  // refusal neither lost nor doubled it.
  await nameField(page).fill('Jonte Ek');
  await press(page, 'Next');
  await page.getByRole('checkbox', { name: 'Vintage' }).waitFor();
  // Must be in place before the tap. It hits one request only, so the second "Next" gets through.
  await phone.stageFault('PROFILE_VIEW_UPDATE', { status: 500 });
  await press(page, 'Next');
  await page.getByRole('alert').waitFor();
  await press(page, 'Next');
  await page.getByText('Set your area').waitFor();
  await press(page, 'Skip');

  await describeBike(page);
  await press(page, 'Back');
  expect(await page.getByLabel('Make').inputValue()).toBe('Quillon');
  await press(page, 'Next');
  await addPhoto(page);
  await phone.stageFault('PUT uploads/:token', { status: 503 });
  await press(page, 'Finish');
  // A click proves that the message lies over the page with the bike.
  await page.getByText('S3 upload returned 503').click();
  // The bike is sent a second time after the failed upload, yet the rider must end up with one
  // bike, not two.
  await press(page, 'Finish');
  await page.getByRole('button', { name: /^Connect/ }).waitFor();

  const { _id } = await ownProfile(page);
  expect(phone.services.tables.profiles.get(_id)?.mediaGallery?.media).toHaveLength(1);
  expect(bikesOf(_id)).toMatchObject([{ mediaGallery: { media: [{ url: expect.any(String) }] } }]);

  // The setup's last page is still open and "Connect" was not pressed, but the rider has a name by
  // now.
  await page.reload();
  await tab(page, 'Feed').waitFor();
});

/** Signs up a rider whom another one invited, and returns the page that asks for their name. */
async function signUp(email: string): Promise<Page> {
  const page = await phone.open({}, '/?route=Feed&referrerProfileId=a-friend');
  await press(page, 'Sign Up');
  await press(page, 'Continue with Email');
  await page.getByLabel("What's your email").fill(email);
  await page.getByLabel('Make a password').fill('brumbrum');
  await page.getByRole('checkbox', { name: /Terms of Service/ }).click();
  await press(page, 'LETS RIDE!');
  await press(page, 'Go!');
  return page;
}

async function addPhoto(page: Page): Promise<void> {
  // Accepts "Add photo" and "Add a photo" in any case, so that one helper serves both the rider's
  // and the bike's page.
  await press(page, /^Add( a)? photo$/i);
  // The wait has to begin before the tap: the event comes with the tap, and a later listener would
  // miss it.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, 'Choose from device')]);
  await chooser.setFiles(PHOTO);
}

/** Picks make and model from the suggestions. */
async function describeBike(page: Page): Promise<void> {
  await press(page, 'Add Bike');
  await page.getByLabel('Make').fill('qu');
  await press(page, 'Quillon');
  await page.getByLabel('Model').fill('6');
  await press(page, 'Heron 650');
  // With the usual pause for touches back in place, a quick second tap does not save the bike without its photo.
  await page.evaluate(() => document.getElementById('touch-at-once')?.remove());
  await page.getByRole('button', { name: 'Next' }).dblclick();
}

/**
 * `exact` affects strings only. Playwright ignores it for a regular expression, which therefore
 * brings its own anchors.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

const nameField = (page: Page) => page.getByLabel('Enter a display name');

/** Finds the tab also while an introduction card covers the screen. */
const tab = (page: Page, name: string) =>
  page.getByRole('tab', { name, selected: true, includeHidden: true });

/** The rider's profile as the application has stored it. */
const ownProfile = (page: Page): Promise<RiderProfile> =>
  page.evaluate(() => JSON.parse(localStorage.myProfile));

const bikesOf = (rider: string) =>
  phone.services.tables.products
    .filter(({ turs }) => turs.owner === rider)
    .map(({ product }) => product as Bike);
