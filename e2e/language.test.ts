/*
 * Follows the language from the phone's locale, German, to the rider's choice, French. Each text
 * it looks for is a check in itself: in another language it would not be found, and the wait would
 * run out.
 */
import { phones } from './phone';

const phone = phones();

it("uses the phone's language, as does the server, until the rider chooses another", async () => {
  const page = await phone.open({ locale: 'de-DE' });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Anmelden').click();
  await page.getByLabel('Gib deine E-Mail ein').fill('lena@brumo.example');
  // Wrong on purpose, to see the refusal in German as well.
  await page.getByLabel('Gib dein Passwort ein').fill('wrong');
  await button('Lass uns fahren!').click();
  await page.getByText('Wir konnten diese Anmeldeinformationen nicht finden.').waitFor();
  await page.getByLabel('Gib dein Passwort ein').fill('brumbrum');
  await button('Lass uns fahren!').click();

  await page.getByRole('tab', { name: 'Profil' }).click();
  await button('Einstellungen').click();
  await button('Sprachen').click();
  await page.getByLabel('Wähle eine Sprache').selectOption('Französisch');
  await button('Speichern').click();
  await page.getByText('Votre langue par défaut a été mise à jour').waitFor();
  // A new language mounts all screens anew.
  const firstTab = page.getByRole('tab', { name: 'Flux' });
  expect(await firstTab.getAttribute('aria-selected')).toBe('true');
  // The phone's locale is still German, so French after the reload can only come from the rider's
  // choice.
  await page.reload();
  await firstTab.waitFor();
});
