/*
 * Covers a post whose pictures are still being uploaded when the page is reloaded. Two pages of
 * one browser context share its storage, so the second can publish a post while files of the first
 * are waiting. After the reload the rider taps to retry, and the test watches the services' table
 * until the post is published with both pictures.
 */
import type { Page } from 'playwright-core';
import { phones } from './phone';
import { pickPictures, signIn } from './rider';

const phone = phones();

it('shows a new post at once, and sends its pictures again after a reload, in spite of a post in another tab', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  const other = await page.context().newPage();
  await other.goto(page.url());
  await write(page, 'Fog up to the knees');
  await pickPictures(page, ['#456', '#987']);

  // A minute is meant to outlast the steps up to the reload, so that it interrupts the upload.
  await phone.stageFault('PUT uploads/:token', { delayMs: 60_000 });
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Post saved').waitFor();
  await page.getByText('Fog up to the knees').waitFor();
  await page.getByRole('progressbar', { name: 'Uploading your media' }).waitFor();
  // The retry after the reload needs both files in the browser's storage, so the page must not go
  // before they are there.
  while ((await countStoredFiles(page)) < 2) await page.waitForTimeout(50);
  await write(other, 'And no end in sight');
  await other.getByRole('button', { name: 'Save' }).click();
  await other.getByText('Post saved').waitFor();

  await page.reload();
  await page.getByRole('button', { name: 'Not everything was uploaded. Tap to retry.' }).click();
  const { posts } = phone.services.tables;
  const gallery = () =>
    posts.find(({ data }) => 'text' in data && data.text === 'Fog up to the knees')?.mediaGallery;
  while (gallery()?.publishingStatus !== 'Published') await page.waitForTimeout(50);
  // Two entries, both with an address: a missing, additional or empty one fails.
  expect(gallery()?.media.map(({ url }) => url !== null)).toEqual([true, true]);
});

async function write(page: Page, text: string): Promise<void> {
  await page.getByRole('button', { name: 'Create', exact: true }).click();
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByPlaceholder('Share your adventure...').fill(text);
}

/** How many picked files the browser has stored. */
const countStoredFiles = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((done) => {
        // Runs inside the page, because IndexedDB belongs to the page's origin. Without a version
        // number, an existing database opens as it is.
        const opening = indexedDB.open('unsent');
        opening.onsuccess = () => {
          const counting = opening.result.transaction('files').objectStore('files').count();
          counting.onsuccess = () => done(counting.result);
        };
      }),
  );
