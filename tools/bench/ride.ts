import { SCREEN } from './feed';
import type { RideFigures } from './ridePage';
import { withSmallPage } from './smallPage';
import type { Row } from './table';

/** Twelve hours with a position every second. */
const POSITIONS = 43_200;

/** What a long day costs: its end, and each position on the way. */
export const rideRows = (): Promise<readonly Row[]> =>
  withSmallPage('ridePage', async (browser, url) => {
    const page = await browser.newPage(SCREEN);
    await page.goto(url);
    const figures = await page.evaluate((positions) => globalThis.measureRide(positions), POSITIONS);
    const row = (what: string, field: keyof RideFigures, other: keyof RideFigures, name: string): Row => {
      const text = (value: number) => `${Number(value.toPrecision(2))} ms`;
      const ratio = (figures[field] / figures[other]).toFixed(2);
      return {
        what,
        brumo: text(figures[field]),
        against: `${name} ${text(figures[other])} (× ${ratio})`,
        aim: '× 2',
      };
    };
    return [
      row(`Cleaning a ride of ${POSITIONS} positions`, 'cleaning', 'plainPass', 'distances alone'),
      row('Measuring it', 'measuring', 'plainPass', 'distances alone'),
      row('Simplifying it for its picture', 'simplifying', 'plainPass', 'distances alone'),
      row('Recording its last positions, each', 'lastPositions', 'firstPositions', 'its first ones'),
    ];
  });
