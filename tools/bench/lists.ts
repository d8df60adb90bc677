import type { Locator, Page } from 'playwright-core';
import { orGiveUp } from './giveUp';
import type { Setup } from './setup';
import type { Row } from './table';
import { inTurns } from './turns';

const [TURNS, FRAMES] = [5, 120];
/** Scrolling speeds in points per frame: one fast flick, and several flicks on top of each other. */
export const [THROWN, RUSHED] = [60, 200];

/** A page with a button that opens and closes a list of riders, or React Native's own with empty rows. */
export async function openListPage(setup: Setup, kind: 'riders' | 'empty', count: number, height: number) {
  const page = await setup.open('/bench');
  await page.evaluate(async ([...list]) => (await bench.list()).showButton(...list), [
    kind,
    count,
    height,
  ] as const);
  const button = page.getByRole('button', { name: 'Open or close' });
  await button.waitFor();
  return { page, button };
}

/** Scrolls in two lists alternately. `rate` is the factor by which the processor is slowed down. */
export async function scrollInTurns(brumo: Page, plain: Page, speed: number, rate = 1) {
  const scrollOn = async (page: Page) => {
    // Some lists only scroll after a touch, and the browser scrolls what is under the mouse.
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 100);
    await page.waitForTimeout(100);
    await page.mouse.move(0, 0);
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate });
    const figures = await orGiveUp('the list scrolls on', scroll(page, speed));
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await devtools.detach();
    return figures;
  };
  // The list was just opened and is still laying out.
  await brumo.waitForTimeout(1_000);
  return inTurns(TURNS, { brumo: () => scrollOn(brumo), plain: () => scrollOn(plain) });
}

/** Returns how many of a hundred frames were late, and how many rows are rendered afterwards. */
const scroll = (page: Page, speed: number) =>
  page.evaluate(
    async ([speed, distance]) => {
      const list = [...document.querySelectorAll('div')].find(
        (box) => box.scrollHeight > 2 * box.clientHeight && getComputedStyle(box).overflowY === 'auto',
      );
      if (!list) throw new Error('There is no list to scroll.');
      const end = list.scrollTop + distance;
      let [frames, late] = [0, 0];
      let last = await new Promise(requestAnimationFrame);
      // The next page of the list may take a moment to load.
      while (list.scrollTop < end) {
        list.scrollBy(0, speed);
        const now = await new Promise(requestAnimationFrame);
        frames += 1;
        if (now - last > 25) late += 1;
        last = now;
      }
      return { late: (100 * late) / frames, rows: document.querySelectorAll('[data-row]').length };
    },
    [speed, speed * FRAMES] as const,
  );

/** The average height of a row. */
export const rowHeight = (page: Page): Promise<number> =>
  page.evaluate(() => {
    const rows = [...document.querySelectorAll<HTMLElement>('[data-row]')];
    return Math.round(rows.reduce((sum, { offsetHeight }) => sum + offsetHeight, 0) / rows.length);
  });

/** Milliseconds from a tap until the selected element is drawn, or gone. */
export async function timeOf(button: Locator, selector: string, isShown = true) {
  const opening = button.evaluate(
    async (element, [selector, isShown]) => {
      const start = performance.now();
      (element as HTMLElement).click();
      while ((document.querySelector(selector) !== null) !== isShown)
        await new Promise(requestAnimationFrame);
      // The next frame begins after this one was drawn.
      await new Promise(requestAnimationFrame);
      return performance.now() - start;
    },
    [selector, isShown] as const,
  );
  return { time: await orGiveUp(`${selector} ${isShown ? 'appears' : 'disappears'}`, opening) };
}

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
