import { signIn } from '../../e2e/rider';
import { riderId } from '../../server/community/ids';
import type { RunningServices } from '../../server/services';
import type { Message } from '../../src/model/records';
import { medianOf, timeOf } from './community';
import { SCREEN } from './feed';
import { withPhotographs } from './photographs';
import type { Row } from './table';

const [LONG, SHORT] = [5_000, 20];
const [LENA, SAMIR, TOMAS] = [riderId('lena'), riderId('samir'), riderId('tomas')];

/** A conversation of years, held against one that has just begun. */
export const chatRows = (): Promise<readonly Row[]> =>
  withPhotographs(async (browser, running) => {
    fillConversation(running, SAMIR, LONG);
    fillConversation(running, TOMAS, SHORT);
    const page = await browser.newPage(SCREEN);
    await page.goto(running.url);
    await signIn(page, 'lena@brumo.example');
    await page.getByRole('button', { name: /^Messages/ }).click();
    const open = (name: RegExp) =>
      medianOf(async () => {
        const room = page.getByRole('button', { name });
        await room.waitFor();
        await page.waitForTimeout(1_000);
        const time = await timeOf(room, '[data-row^="message-"]');
        await page.goBack();
        return time;
      });
    const short = await open(/^Tomas/);
    const long = await open(/^Samir/);
    return [
      {
        what: `Opening a conversation of ${LONG} messages`,
        brumo: `${Math.round(long)} ms`,
        against: `one of ${SHORT} messages ${Math.round(short)} ms`,
        aim: 'the same',
      },
    ];
  });

function fillConversation({ services: { database } }: RunningServices, partner: string, count: number): void {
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
