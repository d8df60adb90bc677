import {
  lateRow,
  mountedRow,
  openListPage,
  rowHeight,
  scrollInTurns,
  THROWN,
  timeOf,
  timeRow,
} from './lists';
import type { Setup } from './setup';
import type { Row } from './table';
import { inTurns } from './turns';

const RIDERS = 1_000;

/** Scrolling through the many riders of the Find tab. */
export async function riderRows(setup: Setup): Promise<readonly Row[]> {
  const riders = await openListPage(setup, 'riders', RIDERS, 0);
  await timeOf(riders.button, '[data-row]');
  const plain = await openListPage(setup, 'empty', RIDERS, await rowHeight(riders.page));
  await timeOf(plain.button, '[data-row]');
  const scrolled = await scrollInTurns(riders.page, plain.page, THROWN);
  const close = async ({ page, button }: typeof plain) => {
    const figures = await timeOf(button, '[data-row]', false);
    await timeOf(button, '[data-row]');
    // The list renders its first rows only, and then more.
    await page.waitForTimeout(500);
    return figures;
  };
  const closed = await inTurns(5, { brumo: () => close(riders), plain: () => close(plain) });
  await riders.page.close();
  await plain.page.close();
  return [
    lateRow(`Frames that come late while scrolling ${RIDERS} riders`, scrolled),
    mountedRow('Rows mounted then', scrolled),
    timeRow('Closing that list', closed),
  ];
}
