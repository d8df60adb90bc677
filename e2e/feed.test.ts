import type { Page } from 'playwright-core';
import { ActionTypes } from '../src/model/commands';
import { phones } from './phone';
import { settledPosition, signIn, waitForCommand } from './rider';

const phone = phones();

it('reads a feed, likes a post, opens other lists and returns to the same position', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await page.getByRole('link', { name: 'Samir B.' }).first().waitFor();

  // Far enough down that the list no longer renders its first rows.
  await page.mouse.move(200, 400);
  const like = page.getByRole('checkbox', { name: 'Like: Tadej Ovinek' }).first();
  while (!(await like.isVisible())) await page.mouse.wheel(0, 600);
  await like.scrollIntoViewIfNeeded();
  const likeIsSaved = waitForCommand(page, ActionTypes.SAVE_LIKE);
  await like.click();
  const liked = page.getByRole('checkbox', { name: 'Like: Tadej Ovinek', checked: true });
  await liked.waitFor();
  const position = await settledPosition(liked);

  await chooseFeed(page, 'Latest Feed', 'Switch to following');
  await liked.waitFor({ state: 'detached' });
  await likeIsSaved;
  await chooseFeed(page, 'Following Feed', 'Switch to latest posts');
  expect(await settledPosition(liked)).toBe(position);

  await page.getByRole('tab', { name: 'Search' }).click();
  await page.getByRole('tab', { name: 'Feed' }).click();
  expect(await settledPosition(liked)).toBe(position);

  // A press on the open tab scrolls its list to the top.
  await page.getByRole('tab', { name: 'Feed' }).click();
  const first = page.getByRole('link', { name: 'Samir B.' }).first();
  await first.click({ trial: true });

  // The position is restored near the top, too.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 300);
  const second = page.getByRole('link', { name: 'Ivo Čvor' }).first();
  const near = await settledPosition(second);
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.getByRole('tab', { name: 'Feed' }).click();
  expect(await settledPosition(second)).toBe(near);

  // The like is stored on the server too.
  await page.reload();
  await page.getByRole('link', { name: 'Samir B.' }).first().waitFor();
  await page.mouse.move(200, 400);
  while (!(await liked.isVisible())) await page.mouse.wheel(0, 600);
});

async function chooseFeed(page: Page, from: string, action: string): Promise<void> {
  await page.getByRole('button', { name: from }).click();
  await page.getByRole('button', { name: action }).click();
}
