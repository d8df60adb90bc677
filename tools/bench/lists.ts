import type { Locator, Page } from 'playwright-core';
import type { Stage } from './stage';
import type { Row } from './table';
import { inTurns } from './turns';

const [TURNS, FRAMES] = [5, 120];
/** In points a frame: as fast as a thumb throws a list, and several throws on top of each other. */
export const [THROWN, RUSHED] = [60, 200];

/** A page with a button that opens and closes a list of riders, or React Native's own with empty rows. */
export async function openListPage(stage: Stage, kind: 'riders' | 'empty', count: number, height: number) {
  const page = await stage.open('/bench');
  await page.evaluate(async ([...list]) => (await bench.list()).showButton(...list), [
    kind,
    count,
    height,
  ] as const);
  const button = page.getByRole('button', { name: 'Open or close' });
  await button.waitFor();
  return { page, button };
}

/** Scrolls on in two lists by turns. `rate` is how many times slower the processor is made. */
export async function scrollInTurns(brumo: Page, plain: Page, speed: number, rate = 1) {
  const scrollOn = async (page: Page) => {
    // Some lists stay at their beginning until a rider has touched them, and the browser looks for what is under the mouse.
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 100);
    await page.waitForTimeout(100);
    await page.mouse.move(0, 0);
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate });
    const figures = await scroll(page, speed);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await devtools.detach();
    return figures;
  };
  // What was just opened is still taking its shape.
  await brumo.waitForTimeout(1_000);
  return inTurns(TURNS, { brumo: () => scrollOn(brumo), plain: () => scrollOn(plain) });
}

/** Gives how many of a hundred frames came late, and how many rows there are afterwards. */
const scroll = (page: Page, speed: number) =>
  page.evaluate(
    async ([speed, way]) => {
      const list = [...document.querySelectorAll('div')].find(
        (box) => box.scrollHeight > 2 * box.clientHeight && getComputedStyle(box).overflowY === 'auto',
      );
      if (!list) throw new Error('There is no list to scroll.');
      const end = list.scrollTop + way;
      let [frames, late] = [0, 0];
      let last = await new Promise(requestAnimationFrame);
      // At the end of what is loaded the next page may take a moment.
      while (list.scrollTop < end) {
        list.scrollBy(0, speed);
        const now = await new Promise(requestAnimationFrame);
        frames += 1;
        if (now - last > 25) late += 1;
        last = now;
        if (frames > 3_000) throw new Error('The list ended too early.');
      }
      return { late: (100 * late) / frames, rows: document.querySelectorAll('[data-row]').length };
    },
    [speed, speed * FRAMES] as const,
  );

/** What a row takes of the screen, on average. */
export const rowHeight = (page: Page): Promise<number> =>
  page.evaluate(() => {
    const rows = [...document.querySelectorAll<HTMLElement>('[data-row]')];
    return Math.round(rows.reduce((sum, { offsetHeight }) => sum + offsetHeight, 0) / rows.length);
  });

/** Milliseconds from a tap until what is to be `shown`, or gone, is drawn so. */
export const timeOf = async (button: Locator, selector: string, isShown = true) => ({
  time: await button.evaluate(
    async (element, [selector, isShown]) => {
      const start = performance.now();
      (element as HTMLElement).click();
      while ((document.querySelector(selector) !== null) !== isShown)
        await new Promise(requestAnimationFrame);
      // The next frame begins once this one is drawn.
      await new Promise(requestAnimationFrame);
      return performance.now() - start;
    },
    [selector, isShown] as const,
  ),
});

/** Brumo's figures and those of React Native's own list with empty rows. */
type Compared<Name extends string> = Readonly<Record<'brumo' | 'plain', Readonly<Record<Name, number>>>>;
const compare =
  <Name extends string>(name: Name, unit: string, aim: string) =>
  (what: string, { brumo, plain }: Compared<Name>): Row => ({
    what,
    unit,
    brumo: brumo[name],
    against: ['plain list of empty rows', plain[name]],
    aim,
  });
export const lateRow = compare('late', '%', 'under 1 %');
export const mountedRow = compare('rows', 'rows', 'what a few screens hold');
export const timeRow = compare('time', 'ms', 'under 100 ms');
