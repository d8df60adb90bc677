import type { Page } from 'playwright-core';
import { phones } from './phone';
import { signIn } from './rider';

const phone = phones();

it('finds riders, follows and filters them, and remembers whom I follow', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await openFind(page);
  const rider = (name: string) => page.getByRole('button', { name });
  const search = page.getByPlaceholder('Search riders in BRUMO');

  // Suggestions are riders nearby whom Lena doesn't follow yet.
  await rider('Sofia Lindwurm').waitFor();
  expect(await page.getByText('FOLLOWING', { exact: true }).count()).toBe(0);

  await search.pressSequentially('greta');
  await rider('Sofia Lindwurm').waitFor({ state: 'detached' });
  const told = page.waitForResponse((answer) => !!answer.request().postData()?.includes('SAVE_SUBSCRIBER'));
  await page.getByRole('button', { name: 'FOLLOW', exact: true }).click();
  await page.getByRole('button', { name: 'FOLLOWING' }).waitFor();
  await told;

  await page.getByRole('button', { name: 'Clear' }).click();
  await page.getByRole('button', { name: 'Riding styles' }).click();
  await page.getByRole('checkbox', { name: 'Vintage' }).click();
  await rider('Sofia Lindwurm').waitFor({ state: 'detached' });
  await rider('Mirko Two-Oil').waitFor();
  await page.getByRole('checkbox', { name: 'All' }).click();
  await rider('Sofia Lindwurm').waitFor();

  await page.reload();
  await openFind(page);
  await search.fill('greta');
  await page.getByRole('button', { name: 'FOLLOWING' }).waitFor();
  await rider('Greta Halbgas').click();
  await page.getByText('Still in the workshop').waitFor();
});

const openFind = (page: Page) => page.getByRole('tab', { name: 'Search' }).click();
