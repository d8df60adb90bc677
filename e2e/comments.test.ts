import type { Page } from 'playwright-core';
import { ActionTypes } from '../src/model/commands';
import { phones } from './phone';
import { signIn } from './rider';

const phone = phones();

it('comments on a post and mentions a rider, in spite of a server that refuses at first', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await page
    .getByRole('link', { name: /^Comments: [1-9]/ })
    .first()
    .press('Enter');
  const field = page.getByRole('textbox', { name: 'Add a comment...' });
  const send = page.getByRole('button', { name: 'Post', exact: true });

  await field.pressSequentially('See you there, @tomas f');
  await page.getByRole('button', { name: /^Tomas Ferrow/ }).click();
  await page.keyboard.type('and all!');
  const text = 'See you there, @Tomas Ferrow and all!';
  expect(await field.inputValue()).toBe(text);

  await phone.stageFault(ActionTypes.SAVE_COMMENT, { status: 500 });
  await send.click();
  await page.getByText('Unable to save your comment, please try again').click();
  expect(await field.inputValue()).toBe('');
  // A draft survives a reload.
  await page.reload();
  await page
    .getByRole('link', { name: /^Comments: [1-9]/ })
    .first()
    .press('Enter');
  await page.getByRole('button', { name: /^Not sent/ }).click();
  await page.getByRole('button', { name: 'Send again' }).click();
  await page.getByRole('button', { name: /^Not sent/ }).waitFor({ state: 'detached' });
  await page.getByRole('link', { name: '@Tomas Ferrow' }).waitFor();
  const [comment] = phone.services.tables.comments.filter((comment) => comment.text === text);
  expect(comment?.mentions).toMatchObject([{ slug: '@Tomas Ferrow', charPosition: 15, endCharPosition: 28 }]);

  // By keyboard: with a finger, the comment has to be swiped aside first.
  const deleteComment = async () => {
    await page.getByRole('button', { name: 'Delete' }).press('Enter');
    await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
    await page.getByRole('link', { name: '@Tomas Ferrow' }).waitFor({ state: 'detached' });
  };
  await phone.stageFault(ActionTypes.DELETE_COMMENT, { status: 500, delayMs: 500 });
  await deleteComment();
  await page.getByText('Unable to delete comment. Try again').waitFor();
  await page.getByRole('link', { name: '@Tomas Ferrow' }).waitFor();
  await deleteComment();
  await page.getByText('Comment deleted').waitFor();
  expect(phone.services.tables.comments.get(comment?.id ?? '')).toBeUndefined();
});

it('keeps the drafts that were begun in two tabs of a browser, and no comment that is deleted in one', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  const other = await page.context().newPage();
  await other.goto(page.url());
  const open = (tab: Page, index: number) =>
    tab
      .getByRole('link', { name: /^Comments: / })
      .nth(index)
      .press('Enter');
  const field = (tab: Page) => tab.getByRole('textbox', { name: 'Add a comment...' });
  for (const [index, tab] of [page, other].entries()) {
    await open(tab, index);
    await field(tab).pressSequentially(`Draft ${index}`);
    await tab.waitForFunction((text) => localStorage.drafts?.includes(text), `Draft ${index}`);
  }
  await page.reload();
  await open(page, 0);
  expect(await field(page).inputValue()).toBe('Draft 0');

  const send = (tab: Page) => tab.getByRole('button', { name: 'Post', exact: true }).click();
  const unsent = (tab: Page) => tab.getByRole('button', { name: /^Not sent/ });
  await phone.stageFault(ActionTypes.SAVE_COMMENT, { status: 403 });
  await send(page);
  await unsent(page).waitFor();
  await other.reload();
  await open(other, 0);
  await unsent(other).waitFor();
  await unsent(page).click();
  await page.getByRole('button', { name: 'Delete' }).last().click();
  await unsent(other).waitFor({ state: 'detached' });
  await field(other).pressSequentially('From the other tab');
  await send(other);
  await page.waitForFunction(() => localStorage.outbox === '[]');
});
