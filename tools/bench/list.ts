import { withSmallPage } from './smallPage';
import type { Row } from './table';

const RIDERS = 1_000;

/** Scrolling through many riders, as they stand on the Find tab, on a phone's screen. */
export const listRows = (): Promise<readonly Row[]> =>
  withSmallPage('listPage', async (browser, url) => {
    const page = await browser.newPage({ viewport: { width: 412, height: 839 } });
    await page.goto(url);
    const figures = await page.evaluate((riders) => globalThis.measureList(riders), RIDERS);
    return [
      {
        what: `Frames while scrolling ${RIDERS} riders`,
        brumo: `${Math.round(figures.frames)} a second`,
        against: `standing still ${Math.round(figures.framesAtRest)} a second`,
        aim: 'as when standing still',
      },
      {
        what: 'Rows mounted at their end',
        brumo: `${figures.rowsAtEnd} rows`,
        against: `in the middle ${figures.rowsInMiddle} rows`,
        aim: 'under 100 rows',
      },
    ];
  });
