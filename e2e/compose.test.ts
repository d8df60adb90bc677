import type { Page } from 'playwright-core';
import { ActionTypes } from '../src/model/commands';
import { phones } from './phone';
import { pickPictures, signIn } from './rider';

const phone = phones();

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

it('posts two photos after a reload and a failure, shows them first in the feed, and edits the text', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await openComposer(page);
  // By its placeholder: a locked field has no role.
  const text = page.getByPlaceholder('Share your adventure...');
  await text.fill('Over teh pass');
  // The draft is saved after a short pause in typing.
  await page.waitForFunction(() => localStorage.getItem('drafts')?.includes('Over teh pass'));
  await page.reload();
  await openComposer(page);
  expect(await text.inputValue()).toBe('Over teh pass');

  await pickPictures(page, ['#456', '#987']);
  await button(page, 'Crop: Picture 1').waitFor();
  await phone.stageFault(ActionTypes.SAVE_POST, { status: 500, times: 4 });
  await button(page, 'Save').click();
  await page.getByText('there was a problem saving your post').waitFor();
  await button(page, 'Save').click();

  await text.waitFor({ state: 'detached' });
  await page.getByText('Over teh pass').waitFor();
  await page.getByText('1 / 2').first().waitFor();
  // The new post is the first one, and the only one that this rider can edit.
  await page
    .getByRole('button', { name: /^Options/ })
    .first()
    .click();
  await button(page, 'Edit').click();
  await text.fill('Over the pass');
  await button(page, 'Save').click();
  await text.waitFor({ state: 'detached' });
  await page.getByText('Over the pass').waitFor();
  const post = phone.services.tables.posts.find(
    ({ data }) => 'text' in data && data.text === 'Over the pass',
  );
  expect(post?.mediaGallery?.media).toHaveLength(2);
});

async function openComposer(page: Page): Promise<void> {
  await button(page, 'Create').click();
  await button(page, 'Post').click();
}
