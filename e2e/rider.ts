import type { Locator, Page, Response } from 'playwright-core';
import type { ActionTypes } from '../src/model/commands';

/** Signs in from the first screen. The demonstration riders share a password. */
export async function signIn(page: Page, email: string): Promise<void> {
  await page.getByRole('button', { name: 'Login' }).click();
  await submitCredentials(page, email, 'brumbrum');
}

export async function submitCredentials(page: Page, email: string, password: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Enter your email' }).fill(email);
  await page.getByLabel('Enter your password').fill(password);
  await page.getByRole('button', { name: "Let's Ride!" }).click();
}

/** Resolves when the server has responded to the next command of this type that contains `text`. */
export const waitForCommand = (page: Page, type: ActionTypes, text = ''): Promise<Response> =>
  page.waitForResponse((response) => {
    const body = response.request().postData() ?? '';
    return body.includes(type) && body.includes(text);
  });

/** Picks one picture per colour from the device, in a form that takes pictures. */
export async function pickPictures(page: Page, colors: readonly string[]): Promise<void> {
  await page.getByRole('button', { name: 'Add a photo' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Choose from device').click();
  await (await chooser).setFiles(await Promise.all(colors.map((color) => picture(page, color))));
}

/** The element's distance from the top of the screen, measured once it no longer moves. */
export async function settledPosition(element: Locator): Promise<number> {
  // `NaN` for an element that is not there: it never equals the previous value.
  const measure = async () => Math.round((await element.boundingBox())?.y ?? Number.NaN);
  for (let last = await measure(); ; ) {
    await element.page().waitForTimeout(200);
    const now = await measure();
    if (now === last) return now;
    last = now;
  }
}

/** A picture of one colour, encoded as a camera would. */
async function picture(page: Page, color: string) {
  const url = await page.evaluate((fill) => {
    const canvas = document.createElement('canvas');
    const context = canvas.getContext('2d');
    if (context) context.fillStyle = fill;
    context?.fillRect(0, 0, canvas.width, canvas.height);
    return canvas.toDataURL('image/jpeg');
  }, color);
  return { name: 'fog.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(url.split(',')[1] ?? '', 'base64') };
}
