import type { Page } from 'playwright-core';
import type { ReceivedCommand } from '../server/local/controls';
import { ActionTypes } from '../src/model/commands';
import type { SignInResult } from '../src/model/records';
import { phones } from './phone';
import { signIn, waitForCommand } from './rider';

const phone = phones();

it('introduces a screen to a new rider once, and opens what the card suggests', async () => {
  const page = await phone.open({ viewport: { width: 360, height: 640 } });
  await signIn(page, await newRider('nina@brumo.example'));
  const card = page.getByRole('dialog');
  await card.getByText('Connect with thousands of riders today.').waitFor();
  const action = card.getByRole('button', { name: 'Create a post' });
  // The card scrolls on small phones, but looks complete: nobody would find its button below the edge.
  const { y, height } = (await action.boundingBox()) ?? { y: Number.NaN, height: 0 };
  expect(y + height).toBeLessThan(640);
  await action.click();
  await page.getByRole('heading', { name: 'Post', exact: true }).waitFor();

  // The next hint, at the foot of the screen, appears without another introduction card.
  await page.reload();
  await page.getByRole('alert').waitFor();
  expect(await card.count()).toBe(0);
  await openTab(page, 'Clubs');
  await card.getByText('Join or create a BRUMO club').waitFor();
  const closingIsSaved = waitForCommand(page, ActionTypes.VIEW_CONSUMABLE, 'clubs-screen/onboarding');
  await page.keyboard.press('Escape');
  await card.waitFor({ state: 'detached' });
  await closingIsSaved;
  expect(await closedHints()).toEqual(['feed-screen/onboarding', 'tab-nav/map', 'clubs-screen/onboarding']);
});

it('asks long-standing riders for feedback until they give it', async () => {
  await send('POST', 'local/config', { key: 'FEEDBACK_FORM_ENABLED', value: true });
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  const form = page.frameLocator('iframe').frameLocator('iframe');
  await form.getByRole('heading', { name: 'How do you like Brumo, Lena Maroth?' }).waitFor();
  // A message from anywhere but the survey's frame must not count as its answer.
  await page.evaluate(() => postMessage('onSubmit', '*'));
  // Playwright can't compute where to click inside a nested frame.
  await form.getByRole('radio', { name: '5' }).dispatchEvent('click');
  await form.getByRole('button', { name: 'Submit' }).dispatchEvent('click');
  await form.getByText('Thank you').waitFor();
  const closingIsSaved = waitForCommand(page, ActionTypes.VIEW_CONSUMABLE, 'feed-screen/feedback-form-v2');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await closingIsSaved;
  expect((await closedHints()).at(-1)).toBe('feed-screen/feedback-form-v2');
  const events = await fetch(`${phone.services.origin}/local/events`);
  expect((await events.text()).match(/consumable_submit_form/g)).toHaveLength(1);
});

/** Signs up a rider who has finished the first-run setup, and returns their e-mail address. */
async function newRider(email: string): Promise<string> {
  const response = await send('POST', 'api/v1/users', {
    email,
    password: 'brumbrum',
    deviceId: 'another phone',
  });
  const { accessToken } = (await response.json()) as SignInResult;
  await send('PUT', 'api/v1/profiles/hasViewedTutorial', {}, accessToken);
  return email;
}

const send = (method: string, path: string, body: object, accessToken = '') =>
  fetch(`${phone.services.origin}/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json', 'x-access-token': accessToken },
    body: JSON.stringify(body),
  });

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** The keys of the hints that riders have closed. */
async function closedHints(): Promise<readonly unknown[]> {
  const response = await fetch(`${phone.services.origin}/local/commands?type=${ActionTypes.VIEW_CONSUMABLE}`);
  return ((await response.json()) as ReceivedCommand[]).map(({ data }) => data.key);
}
