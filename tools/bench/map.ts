import type { Browser } from 'playwright-core';
import { EventStatus } from '../../src/model/entities';
import { withSmallPage } from './smallPage';
import { median, type Row } from './table';

const EVENTS = 500;
const RUNS = 5;

/** Opening the events map on a phone's screen. */
export const mapRows = (): Promise<readonly Row[]> =>
  withSmallPage('mapPage', async (browser, url) => {
    const [many, one]: [number[], number[]] = [[], []];
    for (let run = 0; run < RUNS; run += 1) {
      many.push(await open(browser, url, EVENTS));
      one.push(await open(browser, url, 1));
    }
    const ratio = (median(many) / median(one)).toFixed(2);
    return [
      {
        what: `Pins of ${EVENTS} events after opening the map`,
        brumo: `${Math.round(median(many))} ms`,
        against: `one event ${Math.round(median(one))} ms (× ${ratio})`,
        aim: '× 1.5',
      },
    ];
  });

async function open(browser: Browser, url: string, count: number): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 412, height: 839 } });
  const endDate = Date.now() + 3_600_000;
  const data = Array.from({ length: count }, (_, number) => ({
    id: `${number}`,
    status: EventStatus.ACTIVE,
    endDate,
    // In rows around the town where the map opens for riders without one.
    location: { location: { coordinates: [14.45 + (number % 25) / 100, 43.1 + number / 2_500] } },
  }));
  await page.route('**/events/within?*', (route) => route.fulfill({ json: { data } }));
  await page.goto(url);
  const time = await page.evaluate(() => globalThis.measureMap());
  await page.close();
  return time;
}
