/*
 * Drives the search screen of a signed-in rider, through accessible roles and names and through
 * swipes. The first test types a query, follows a rider, filters by riding style and reloads to
 * see what lasted. The second compares the position of one row before and after swipes, to tell
 * scrolling from a change of tab.
 */
import type { Page } from 'playwright-core';
import { ActionTypes } from '../src/model/commands';
import { phones } from './phone';
import { signIn, waitForCommand } from './rider';
import { swipe } from './swipe';

const phone = phones();

it('finds riders, follows and filters them, and remembers whom the rider follows', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await openSearch(page);
  // Anchored at the start, so a rider's own button matches whatever follows the name, while
  // "FOLLOW: Wojtek Zakręt", which ends with it, does not.
  const rider = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  const search = page.getByPlaceholder('Search riders in BRUMO');
  const clear = page.getByRole('button', { name: 'Clear' });

  // A tap on a hint that covers a button reaches the button, and closes the hint.
  const hint = page.getByText('You can now filter riders by riding style!');
  await search.fill('wojtek');
  await hint.waitFor();
  await clear.click();
  await hint.waitFor({ state: 'detached' });
  expect(await search.inputValue()).toBe('');

  // Suggestions are riders nearby whom Lena doesn't follow yet.
  await rider('Nonna Rosa').waitFor();
  // `count` doesn't wait. Without the wait for a suggestion above, a list that is still empty
  // would pass.
  expect(await page.getByText('FOLLOWING', { exact: true }).count()).toBe(0);

  await search.pressSequentially('wojtek');
  await rider('Nonna Rosa').waitFor({ state: 'detached' });
  // Created before the tap, so that a command sent at once isn't missed, and awaited well before
  // the reload that expects the follow to last.
  const followIsSaved = waitForCommand(page, ActionTypes.SAVE_SUBSCRIBER);
  await page.getByRole('button', { name: 'FOLLOW: Wojtek Zakręt' }).click();
  await page.getByRole('button', { name: 'FOLLOWING: Wojtek Zakręt' }).waitFor();
  await followIsSaved;

  await clear.click();
  await page.getByRole('button', { name: 'Riding styles' }).click();
  await page.getByRole('checkbox', { name: 'Vintage' }).click();
  await rider('Nonna Rosa').waitFor({ state: 'detached' });
  await rider('Mirko Two-Oil').waitFor();
  await page.getByRole('checkbox', { name: 'All' }).click();
  await rider('Nonna Rosa').waitFor();

  await page.reload();
  await openSearch(page);
  await search.fill('wojtek');
  await page.getByRole('button', { name: 'FOLLOWING: Wojtek Zakręt' }).waitFor();
  await rider('Wojtek Zakręt').click();
  await page.getByText('Engineer, so I have opinions').waitFor();
});

it('swipes from tab to tab, and never out of Brumo', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await openSearch(page);
  const waitForTab = (name: string) => page.getByRole('tab', { name, selected: true }).waitFor();
  const rider = page.getByRole('button', { name: /^Nonna Rosa/ });
  const top = async () => (await rider.boundingBox())?.y ?? 0;
  await rider.waitFor();

  const start = await top();
  await swipe(page, [200, 700], [200, 200]);
  expect(await top()).toBeLessThan(start);
  await swipe(page, [350, 500], [50, 500]);
  await waitForTab('Locations');
  await swipe(page, [50, 500], [350, 500]);
  await waitForTab('Riders');
  // Coming back to the tab keeps its place: the row is still higher than at the start.
  expect(await top()).toBeLessThan(start);
  // In a browser this swipe would go back in its history.
  await swipe(page, [5, 500], [350, 500]);
  // A press on the open tab scrolls its list to the top.
  await openSearch(page);
  // Scrolling takes time, so this polls until the row is back at its first position.
  while ((await top()) < start) await page.waitForTimeout(50);

  // A swipe over a row that scrolls sideways doesn't change the tab, not even at the row's end.
  await page.getByRole('button', { name: 'Riding styles' }).click();
  const style = page.getByRole('checkbox', { name: 'All' });
  const { y = 0 } = (await style.boundingBox()) ?? {};
  // Ten pixels below the checkbox's upper edge, each swipe goes 330 pixels to the left; eight of
  // them are meant to go past the row's end.
  for (let times = 0; times < 8; times++) await swipe(page, [350, y + 10], [20, y + 10]);
  // A negative x means that the first checkbox has left the screen, so the swipes did move the
  // row.
  expect((await style.boundingBox())?.x).toBeLessThan(0);
  await waitForTab('Riders');
});

const openSearch = (page: Page) => page.getByRole('tab', { name: 'Search' }).click();
