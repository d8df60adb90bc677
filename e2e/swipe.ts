import type { Page } from 'playwright-core';

/** Moves a finger over the page. */
export async function swipe(
  page: Page,
  [x, y]: [number, number],
  [toX, toY]: [number, number],
): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x, y });
  for (const part of [0.2, 0.4, 0.6, 0.8, 1])
    await touch('touchMove', { x: x + part * (toX - x), y: y + part * (toY - y) });
  await touch('touchEnd');
  await page.evaluate(waitForScrollEnd);
}

/** Waits until scrolling ends: the next touch would only stop it. A busy machine draws fewer frames. */
async function waitForScrollEnd(): Promise<void> {
  let quietFrames = 0;
  const move = () => {
    quietFrames = 0;
  };
  addEventListener('scroll', move, true);
  for (; quietFrames < 12; quietFrames += 1) await new Promise(requestAnimationFrame);
  removeEventListener('scroll', move, true);
}
