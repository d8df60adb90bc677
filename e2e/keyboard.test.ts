/*
 * Follows the keyboard focus into newly opened screens and back. Each visit opens a screen with
 * Enter, expects the focus on its first control and, after Escape, on the opener again. The last
 * part stays within the form for a post, where Tab leads from the text to a suggested rider and
 * Enter back to the text.
 */
import { phones } from './phone';
import { signIn } from './rider';

const phone = phones();

test('with a keyboard, a rider starts at the title of a new screen, and afterwards goes on where they were', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  type Control = readonly [role: 'button' | 'heading' | 'link' | 'textbox', name: string | RegExp];
  const find = ([role, name]: Control) => page.getByRole(role, { name }).first();
  // `and` keeps the control only if it is also the focused element, so the wait ends when the
  // focus arrives.
  const waitForFocus = (control: Control) => find(control).and(page.locator(':focus')).waitFor();

  const visits: readonly (readonly [opener: Control, first: Control])[] = [
    [
      ['button', /^Notifications/],
      ['heading', 'Notifications'],
    ],
    [
      ['link', /^Comments: [1-9]/],
      ['heading', /'s Post$/],
    ],
    [
      ['button', /^Share/],
      ['button', 'Copy link'],
    ],
  ];
  for (const [opener, first] of visits) {
    // `press` focuses the opener before it sends the key.
    await find(opener).press('Enter');
    await waitForFocus(first);
    await page.keyboard.press('Escape');
    await waitForFocus(opener);
  }

  const field: Control = ['textbox', 'Share your adventure...'];
  const suggestion: Control = ['button', /^Nadia Quieta/];
  await find(['button', 'Create']).press('Enter');
  await find(['button', 'Post']).press('Enter');
  await waitForFocus(field);
  await page.keyboard.type('Hello @nadi');
  await find(suggestion).waitFor();
  await page.keyboard.press('Tab');
  await waitForFocus(suggestion);
  await page.keyboard.press('Enter');
  await waitForFocus(field);
});
