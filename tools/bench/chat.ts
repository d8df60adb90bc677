import { riderId } from '../../server/community/ids';
import type { Message } from '../../src/model/records';
import { timeOf } from './lists';
import type { Setup } from './setup';
import type { Row } from './table';
import { inTurns } from './turns';

const [LONG, SHORT] = [5_000, 20];
const [LENA, SAMIR, TOMAS] = [riderId('lena'), riderId('samir'), riderId('tomas')];

/** A conversation with years of messages, compared with a new one. */
export async function chatRows(setup: Setup): Promise<readonly Row[]> {
  fillConversation(setup, SAMIR, LONG);
  fillConversation(setup, TOMAS, SHORT);
  const page = await setup.openSignedIn();
  await page.getByRole('button', { name: /^Messages/ }).click();
  const open = (name: RegExp) => async () => {
    const room = page.getByRole('button', { name });
    await room.waitFor();
    await page.waitForTimeout(1_000);
    const figures = await timeOf(room, '[data-row^="message-"]');
    await page.goBack();
    return figures;
  };
  const { long, short } = await inTurns(7, { long: open(/^Samir/), short: open(/^Tomas/) });
  await page.close();
  return [
    {
      what: `Opening a conversation of ${LONG} messages`,
      unit: 'ms',
      brumo: long.time,
      against: [`one of ${SHORT} messages`, short.time],
      aim: '× 1',
    },
  ];
}

function fillConversation({ services: { database } }: Setup, partner: string, count: number): void {
  const messages = Array.from({ length: count }, (_, number): [string, Message] => [
    `message-${number}`,
    {
      text: `Shall we take the coast road today, or is it number ${number}?`,
      createdAt: Date.now() - (count - number) * 60_000,
      userId: number % 3 ? LENA : partner,
      userName: '',
      avatar: '',
    },
  ]);
  database.set(`/chats/conversations/${LENA}/${partner}`, Object.fromEntries(messages));
}
