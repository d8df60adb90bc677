import { phones } from './phone';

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
