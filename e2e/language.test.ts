import { phones } from './phone';
import { signIn } from './rider';

const phone = phones();

it("speaks the phone's language until the rider chooses another, and tells the server", async () => {
  const page = await phone.open({ locale: 'de-DE' });
  await page.getByRole('button', { name: 'Anmelden' }).waitFor();

  // What choosing French leaves behind.
  await page.evaluate(() => {
    localStorage['locale:userLocale'] = '{"languageTag":"fr","isRTL":false}';
  });
  await page.reload();
  await page.getByRole('button', { name: 'Connexion' }).click();
  await page.getByLabel('Saisissez votre adresse e-mail').fill('lena@brumo.example');
  await page.getByLabel('Saisissez votre mot de passe').fill('wrong');
  const request = page.waitForRequest(/session\/login/);
  await page.getByRole('button', { name: 'Roulons !' }).click();
  expect((await request).headers()['accept-language']).toBe('fr');
  await page.getByText("Nous n'avons pas trouvé ces informations d'identification").waitFor();
});

it('speaks the language that a rider chooses at once, from the first tab on, and after a restart', async () => {
  const page = await phone.open();
  await signIn(page, 'lena@brumo.example');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Languages' }).click();
  await page.getByLabel('Choose a language').selectOption('Français');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Votre langue par défaut a été mise à jour').waitFor();
  const firstTab = page.getByRole('tab').first();
  expect(await firstTab.getAttribute('aria-selected')).toBe('true');
  await page.reload();
  await page.getByRole('tab', { name: 'Profil', exact: true }).waitFor();
});
