import type { ListFigures } from './listPage';
import { withSmallPage } from './smallPage';
import type { Row } from './table';

const RIDERS = 1_000;

/** Scrolling through many riders, as they stand on the Find tab, on a phone's screen. */
export const listRows = (): Promise<readonly Row[]> =>
  withSmallPage('listPage', async (browser, url) => {
    const measure = async (kind: 'riders' | 'words'): Promise<ListFigures> => {
      const page = await browser.newPage({ viewport: { width: 412, height: 839 } });
      await page.goto(url);
      const figures = await page.evaluate(([kind, count]) => globalThis.measureList(kind, count), [
        kind,
        RIDERS,
      ] as const);
      await page.close();
      return figures;
    };
    const words = await measure('words');
    const riders = await measure('riders');
    return [
      {
        what: `Frames while scrolling ${RIDERS} riders`,
        brumo: `${Math.round(riders.frames)} a second`,
        against: `${RIDERS} words ${Math.round(words.frames)} a second (× ${(riders.frames / words.frames).toFixed(2)})`,
        aim: '60 a second',
      },
      {
        what: 'Rows mounted at their end',
        brumo: `${riders.rowsAtEnd} rows`,
        against: `${words.rowsAtEnd} rows`,
        aim: 'under 100 rows',
      },
      {
        what: 'Closing that list',
        brumo: `${Math.round(riders.closing)} ms`,
        against: `${RIDERS} words ${Math.round(words.closing)} ms`,
        aim: 'under 16 ms',
      },
    ];
  });
