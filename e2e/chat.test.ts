import type { Page } from 'playwright-core';
import { riderId } from '../server/community/ids';
import { phones } from './phone';
import { settledPosition, signIn } from './rider';

const phone = phones();
const [LENA, TOMAS] = [riderId('lena'), riderId('tomas')];

it('lets two riders write to each other, also offline and while one of them reads old messages', async () => {
  const { database } = phone.services;
  const old = Array.from({ length: 250 }, (_, number) => [
    `old-${number}`,
    { text: `Old ${number}`, createdAt: number + 1, userId: TOMAS, userName: 'Tomas', avatar: '' },
  ]);
  database.update(`/chats/conversations/${LENA}/${TOMAS}`, Object.fromEntries(old));

  const [lena, tomas] = await Promise.all([phone.open(), phone.open()]);
  await Promise.all([signIn(lena, 'lena@brumo.example'), signIn(tomas, 'tomas@brumo.example')]);
  const openChat = async (page: Page, partner: RegExp) => {
    await page.getByRole('button', { name: /^Messages/ }).click();
    await page.getByRole('button', { name: partner }).click();
    await page.getByRole('textbox', { name: 'Type a message...' }).waitFor();
  };
  await openChat(lena, /^Tomas/);
  await lena.getByText('Did the rope survive?').waitFor();

  await lena.context().setOffline(true);
  await lena.keyboard.type('Two towels');
  await lena.keyboard.press('Enter');
  await lena.keyboard.type('And soap');
  await lena.keyboard.press('Enter');
  await lena.getByText('Not sent yet').nth(1).waitFor();
  await lena.context().setOffline(false);

  // One of the three unread messages was there before.
  await tomas.getByRole('button', { name: 'Messages: 3' }).waitFor();
  await openChat(tomas, /^Lena.*And soap/);
  const received = tomas.getByText(/^(Two towels|And soap)$/).filter({ visible: true });
  await received.nth(1).waitFor();
  expect(await received.allTextContents()).toEqual(['Two towels', 'And soap']);

  await lena.getByText('Did the rope survive?').hover();
  const loadEarlier = lena.getByRole('button', { name: 'Load earlier messages' });
  await loadEarlier.focus();
  expect(await settledPosition(loadEarlier)).toBeGreaterThan(0);
  const oldest = lena.getByText(await lena.getByText(/^Old/).first().innerText(), { exact: true });
  const position = await settledPosition(oldest);
  await tomas.keyboard.type('Which soap?');
  await tomas.getByRole('button', { name: 'Send' }).click();
  await lena.getByLabel('Unread').filter({ visible: true }).waitFor();
  expect(await settledPosition(oldest)).toBe(position);
  await lena.keyboard.press('Enter');
  await loadEarlier.waitFor({ state: 'detached' });
  expect(await settledPosition(oldest)).toBeGreaterThan(0);
  const read = lena.getByText('Old 20', { exact: true });
  while (!(await read.isVisible())) await lena.mouse.wheel(0, -400);
  await lena.getByRole('button', { name: 'Go to the newest message' }).click();
  // While the list scrolls there, more arrive.
  const newest = lena.getByText('The green one').filter({ visible: true });
  const answer = { text: 'The green one. '.repeat(20), createdAt: Date.now(), userId: TOMAS };
  for (const number of Array(5).keys()) {
    await lena.waitForTimeout(50);
    const message = { ...answer, createdAt: answer.createdAt + number, userName: 'Tomas', avatar: '' };
    database.set(`/chats/conversations/${LENA}/${TOMAS}/late-${number}`, message);
  }
  await newest.nth(4).waitFor();
  const field = lena.getByRole('textbox', { name: 'Type a message...' });
  expect(await settledPosition(newest.last())).toBeLessThan(await settledPosition(field));
});
