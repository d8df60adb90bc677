/*
 * Adds a bike as one rider and looks at it as another, on two phones that share the same services.
 * The first half fills in the form and waits until the services' table holds the photo's address.
 * The second half finds the bike on its owner's profile and waits until the browser has loaded
 * that very picture.
 */
import type { Locator, Page } from 'playwright-core';
import { phones } from './phone';
import { pickPictures, signIn } from './rider';

const phone = phones();

it('shows visitors a new bike with its photo', async () => {
  const lena = await phone.open();
  await signIn(lena, 'lena@brumo.example');
  await lena.getByRole('tab', { name: 'Profile' }).click();
  await (await swipeTo(lena, 'Add Bike')).click();
  await lena.getByRole('textbox', { name: 'Make' }).fill('pike');
  await lena.getByText('Pike & Dell', { exact: true }).click();
  // Suggests models of the picked make only, though its name has several words.
  await lena.getByRole('textbox', { name: 'Model' }).fill('o');
  await lena.getByText('Overland 1600', { exact: true }).click();
  await lena.getByRole('textbox', { name: 'Nickname' }).fill('Thunder Loaf');
  await pickPictures(lena, ['#456']);
  await lena.getByRole('button', { name: 'Save' }).click();
  await lena.getByRole('tab', { name: 'Photos, 1' }).waitFor();
  const { products } = phone.services.tables;
  const photo = () =>
    products.find(({ product }) => 'nickname' in product && product.nickname === 'Thunder Loaf')?.product
      .mediaGallery?.media[0]?.url;
  // The page can show the photo before the table has its address, and the comparison on the other
  // phone needs that address.
  while (!photo()) await lena.waitForTimeout(50);

  const tomas = await phone.open();
  await signIn(tomas, 'tomas@brumo.example');
  await tomas.getByRole('link', { name: 'Lena Maroth' }).first().click();
  await (await swipeTo(tomas, 'Thunder Loaf, 2010 Pike & Dell Overland 1600')).click();
  // `naturalWidth` stays 0 while an image is loading or when it fails, so an element with the
  // right address alone doesn't count.
  await tomas.waitForFunction(
    (url) => [...document.images].some(({ src, naturalWidth }) => src === url && naturalWidth > 0),
    photo(),
  );
});

/** Swipes through a rider's bikes until the named one, or the card behind the last one, is visible. */
async function swipeTo(page: Page, name: string): Promise<Locator> {
  const button = page.getByRole('button', { name });
  // The wheel scrolls what lies under the pointer, so the pointer must be over the bikes first.
  await page.getByRole('button', { name: /^Biscuit/ }).hover();
  // `isVisible` answers at once, hence the loop with a pause for the row to move.
  while (!(await button.isVisible())) {
    await page.mouse.wheel(1_000, 0);
    await page.waitForTimeout(100);
  }
  return button;
}
