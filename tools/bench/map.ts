import type { Page } from 'playwright-core';
import { EventStatus } from '../../src/model/entities';
import { orGiveUp } from './giveUp';
import type { Setup } from './setup';
import type { Row } from './table';
import { inTurns } from './turns';

const EVENTS = 500;
const [FEW_STORED, STORED] = [2_000, 20_000];

/** Opening the events map on a phone's screen. */
export async function mapRows(setup: Setup): Promise<readonly Row[]> {
  const open = (events: number) => async () => {
    const { page, time } = await openMap(setup, events);
    await page.close();
    return { time };
  };
  const change = (stored: number) => async () => {
    const { page } = await openMap(setup, 1);
    const time = await page.evaluate(async (stored) => (await bench.map()).measureChange(stored), stored);
    await page.close();
    return { time };
  };
  const opened = await inTurns(5, { many: open(EVENTS), one: open(1) });
  const changed = await inTurns(3, { many: change(STORED), few: change(FEW_STORED) });
  return [
    {
      what: `Pins of ${EVENTS} events after opening the map`,
      unit: 'ms',
      brumo: opened.many.time,
      against: ['one event', opened.one.time],
      aim: '× 1.5',
    },
    {
      what: `An event changes far from the map, with ${STORED} stored`,
      unit: 'ms',
      brumo: changed.many.time,
      against: [`${FEW_STORED} stored`, changed.few.time],
      aim: 'under 16 ms',
    },
  ];
}

async function openMap(setup: Setup, count: number): Promise<{ page: Page; time: number }> {
  const page = await setup.open('/bench');
  const endDate = Date.now() + 3_600_000;
  const data = Array.from({ length: count }, (_, number) => ({
    id: `${number}`,
    status: EventStatus.ACTIVE,
    endDate,
    // In rows around the town where the map opens by default.
    location: { location: { coordinates: [14.45 + (number % 25) / 100, 43.1 + number / 2_500] } },
  }));
  await page.route('**/events/within?*', (route) => route.fulfill({ json: { data } }));
  const opening = page.evaluate(async () => (await bench.map()).measureOpening());
  return { page, time: await orGiveUp('the map shows pins', opening) };
}
