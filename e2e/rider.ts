import type { Page } from 'playwright-core';

/** From the first screen. The demonstration riders share a password. */
export async function signIn(page: Page, email: string): Promise<void> {
  await page.getByRole('button', { name: 'Login' }).click();
  await submitCredentials(page, email, 'brumbrum');
}

export async function submitCredentials(page: Page, email: string, password: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Enter your email' }).fill(email);
  await page.getByLabel('Enter your password').fill(password);
  await page.getByRole('button', { name: "Let's Ride!" }).click();
}
