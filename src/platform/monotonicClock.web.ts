import type * as MonotonicClock from './monotonicClock';

/**
 * An estimate of how long the device has slept: while the page is hidden, any difference between the two
 * clocks counts as sleep.
 */
let slept = 0;
const difference = () => Date.now() - performance.now();
let whenHidden = difference();

document.addEventListener('visibilitychange', () => {
  if (document.hidden) whenHidden = difference();
  else slept += difference() - whenHidden;
});

/** In many browsers `performance.now()` stops while the device sleeps. */
export const monotonicNow: typeof MonotonicClock.monotonicNow = () =>
  performance.now() + slept + (document.hidden ? difference() - whenHidden : 0);
