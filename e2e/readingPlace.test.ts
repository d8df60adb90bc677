/*
 * Measures whether what a rider reads stays in its place while rows above it are added, removed or
 * resized. The tests change the lists through the services' tables and database or through the
 * rider's own taps, and compare a position before with one after. They share one community, so
 * `publish` takes a name that keeps the ids of their posts apart.
 */
import type { Page } from 'playwright-core';
import { clubId, riderId } from '../server/community/ids';
import { ActionTypes } from '../src/model/commands';
import { PostType } from '../src/model/entities';
import { phones } from './phone';
import { settledPosition, signIn } from './rider';

const phone = phones();

it('keeps the position in the feed while posts arrive above it, and scrolls to them when its tab is pressed', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await page.locator('[data-row]').first().waitFor();
  // The wheel scrolls what lies under the pointer, so the pointer goes over the list first.
  await page.mouse.move(200, 400);
  // 13 turns of 400 pixels ask for 5,200 pixels in all, in steps with a pause after each.
  for (let turn = 0; turn < 13; turn += 1) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  const position = await firstVisibleRow(page);

  publish(3);
  await openTab(page, 'Search');
  // Listens before the tab is pressed, as the response could arrive before a later wait. Comparing
  // positions without it could pass merely because the new posts aren't there yet.
  const latestPosts = page.waitForResponse('**/feed/global?*');
  await openTab(page, 'Feed');
  await latestPosts;
  expect(await firstVisibleRow(page)).toEqual(position);

  await openTab(page, 'Feed');
  await page.getByText('Posted meanwhile 2').first().waitFor();
  // `publish` adds the number to the time, so of 0, 1 and 2 the last is the newest and comes
  // first.
  expect((await firstVisibleRow(page)).row).toBe('meanwhile-2');
});

it('stays at the top of the feed when a deletion that the server refuses brings the first post back', async () => {
  const page = await phone.open();
  publish(1, 'mine', riderId('lena'));
  await signIn(page, 'lena@brumo.example');
  const ownPost = page.locator('[data-row=mine-0]');
  await ownPost.waitFor();
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 900);
  await page.waitForTimeout(300);
  await page.mouse.wheel(0, -900);
  const top = await firstVisibleRow(page);
  expect(top.row).toBe('mine-0');

  // The delay leaves a second in which the post is gone, so that the test can see it vanish and
  // then return.
  await phone.stageFault(ActionTypes.DELETE_POST, { status: 500, delayMs: 1_000 });
  await ownPost.getByRole('button', { name: /^Options/ }).click();
  await page.getByText('Delete', { exact: true }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await ownPost.waitFor({ state: 'detached' });
  await ownPost.waitFor();
  expect(await firstVisibleRow(page)).toEqual(top);
  // The post that came back must not be announced as a new one.
  expect(await page.getByRole('button', { name: 'New Posts' }).count()).toBe(0);
});

it('keeps the position also above the rows of a list, and when it has none', async () => {
  const { posts } = phone.services.tables;
  // Without posts, the profile has no row by which the list could keep its position. The posts
  // stay deleted for the tests that follow.
  for (const { id } of posts.filter(({ ownerId }) => ownerId === riderId('tomas'))) posts.delete(id);
  const page = await phone.open();
  await signIn(page, 'tomas@brumo.example');
  await openTab(page, 'Profile');
  await page.getByText('Make Your First Post').waitFor();
  const garage = page.getByRole('heading', { name: 'Garage' });
  const before = await settledPosition(garage);
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 300);
  // Scrolling by 300 pixels must move the heading by just that much, with no correction on top.
  expect(await settledPosition(garage)).toBe(before - 300);
});

it('keeps the position in a club’s posts when the server lets the rider in, and the button above them disappears', async () => {
  const page = await phone.open({}, `/?route=Club&clubId=${clubId('third')}`);
  await signIn(page, 'lena@brumo.example');
  // Two seconds give the rider time to scroll down, and the test time to measure, before the
  // answer changes what is above the posts.
  await phone.stageFault(ActionTypes.JOIN_CLUB, { delayMs: 2_000 });
  await page.getByRole('button', { name: 'Join', exact: true }).click();
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 1200);
  const position = await firstVisibleRow(page);
  // This button shows that the rider has been let in; a comparison before that would prove
  // nothing.
  await page.getByRole('button', { name: 'Invite a Rider' }).waitFor();
  expect(await firstVisibleRow(page)).toEqual(position);
});

it('keeps the position in the feed while the rider closes a long text and publishes a post', async () => {
  const { posts } = phone.services.tables;
  publish(1, 'long');
  // Published after the long post, so these five lie above it.
  publish(5, 'later');
  // Five characters 800 times make 4,000, enough for the text to be cut off with "Read More".
  posts.update('long-0', { data: { type: PostType.Post, text: 'Fog. '.repeat(800), mentions: [] } });
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  const open = page.getByRole('button', { name: 'Read More' });
  await page.locator('[data-row]').first().hover();
  while (!(await open.isVisible())) await page.mouse.wheel(0, 300);
  await open.click();
  const close = page.getByRole('button', { name: 'Read Less' });
  await close.hover();
  // The row right after the long one: it would move up as the text above it shrinks, unless the
  // list makes up for that.
  const next = page.locator('[data-row=long-0] + [data-row]');
  const position = await settledPosition(next);
  await close.click();
  expect(await settledPosition(next)).toBe(position);

  await page.getByRole('button', { name: 'Create', exact: true }).click();
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByPlaceholder('Share your adventure...').fill('No fog today');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Post saved').waitFor();
  // Now a new row has been added above, and the same position must still hold.
  expect(await settledPosition(next)).toBe(position);
});

it('keeps the position in the list of chats when the first visible one gets a message', async () => {
  const { database } = phone.services;
  const rooms = `/chats/rooms/${riderId('lena')}`;
  const room = { preview: 'Hello', userName: 'Tomas', avatar: '', hasUnread: false, isBlocked: false };
  // The time falls as the number rises, so rider-0 comes first and rider-29 last.
  for (let number = 0; number < 30; number += 1)
    database.set(`${rooms}/rider-${number}`, { ...room, updatedAt: Date.now() - number });
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await page.getByRole('button', { name: /^Messages/ }).click();
  await page.locator('[data-row=rider-9]').hover();
  await page.mouse.wheel(0, 500);
  const { row } = await firstVisibleRow(page);
  // Measures the neighbour, because the first visible row itself moves to the top of the list with
  // its new message.
  const next = page.locator(`[data-row=${row}] + [data-row]`);
  // Noted before the update: once the row has moved, the selector with `+` would find a different
  // neighbour.
  const name = await next.getAttribute('data-row');
  const position = await settledPosition(next);
  database.update(`${rooms}/${row}`, { preview: 'Are you coming?', updatedAt: Date.now() });
  // No change of position is expected, so there is nothing to wait for but time in which the
  // message can arrive.
  await page.waitForTimeout(500);
  expect(await settledPosition(page.locator(`[data-row=${name}]`))).toBe(position);
});

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** The first visible row and its position, measured when the list no longer scrolls. */
async function firstVisibleRow(page: Page): Promise<{ row?: string; top: number }> {
  await page.waitForTimeout(500);
  return page.evaluate(() => {
    const rows = [...document.querySelectorAll<HTMLElement>('[data-row]')];
    // The upper edge of the scrolling area, found by its `touch-action` style; rows that end above
    // it are scrolled out of sight.
    const edge = rows[0]?.closest('[style*="touch-action"]')?.getBoundingClientRect().top ?? 0;
    // One pixel of tolerance: with the edge at 100, a row ending at 101 is passed over, one ending
    // at 102 counts.
    const row = rows.find((row) => row.getBoundingClientRect().bottom > edge + 1);
    // Counted from the edge, so a partly hidden row has a negative value: 60 with the edge at 100
    // gives -40.
    return { row: row?.dataset.row, top: Math.round((row?.getBoundingClientRect().top ?? 0) - edge) };
  });
}

function publish(count: number, name = 'meanwhile', ownerId?: string): void {
  const { posts } = phone.services.tables;
  // An existing plain post without a location is the pattern; the copies differ in id, text, time
  // and, if given, owner.
  const model = posts.find(({ data, locationId }) => data.type === PostType.Post && !locationId);
  if (!model) throw new Error('The community has no posts');
  for (let number = 0; number < count; number += 1) {
    const id = `${name}-${number}`;
    const data = { ...model.data, text: `Posted meanwhile ${number}` } as typeof model.data;
    posts.put(id, {
      ...model,
      id,
      data,
      ownerId: ownerId ?? model.ownerId,
      publishedAt: Date.now() + number,
    });
  }
}
