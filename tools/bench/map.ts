import type { Browser, Page } from 'playwright-core';
import { EventStatus } from '../../src/model/entities';
import { withSmallPage } from './smallPage';
import { median, type Row } from './table';

const EVENTS = 500;
const RUNS = 5;
const FEW_STORED = 200;
const STORED = 20_000;

/** Opening the events map on a phone's screen. */
export const mapRows = (): Promise<readonly Row[]> =>
  withSmallPage('mapPage', async (browser, url) => {
    const [many, one]: [number[], number[]] = [[], []];
    for (let run = 0; run < RUNS; run += 1) {
      many.push(await open(browser, url, EVENTS));
      one.push(await open(browser, url, 1));
    }
    const ratio = (median(many) / median(one)).toFixed(2);
    const [few, stored] = [await change(browser, url, FEW_STORED), await change(browser, url, STORED)];
    return [
      {
        what: `Pins of ${EVENTS} events after opening the map`,
        brumo: `${Math.round(median(many))} ms`,
        against: `one event ${Math.round(median(one))} ms (× ${ratio})`,
        aim: '× 1.5',
      },
      {
        what: `An event changes far from the map, with ${STORED} stored`,
        brumo: `${stored.toFixed(1)} ms`,
        against: `${FEW_STORED} stored ${few.toFixed(1)} ms`,
        aim: 'under 16 ms',
      },
    ];
  });

async function open(browser: Browser, url: string, count: number): Promise<number> {
  const { page, time } = await openPage(browser, url, count);
  await page.close();
  return time;
}

async function change(browser: Browser, url: string, stored: number): Promise<number> {
  const { page } = await openPage(browser, url, 1);
  const time = await page.evaluate((count) => globalThis.measureMapChange(count), stored);
  await page.close();
  return time;
}

async function openPage(browser: Browser, url: string, count: number): Promise<{ page: Page; time: number }> {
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
  return { page, time: await page.evaluate(() => globalThis.measureMap()) };
}
