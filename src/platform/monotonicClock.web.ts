import type * as MonotonicClock from './monotonicClock';

/** How long the device has slept, as far as one can tell: it does so only while the page is hidden. */
let slept = 0;
const difference = () => Date.now() - performance.now();
let whenHidden = difference();

document.addEventListener('visibilitychange', () => {
  if (document.hidden) whenHidden = difference();
  else slept += difference() - whenHidden;
});

/** Many browsers' own steady clock stands still while the device sleeps. */
export const monotonicNow: typeof MonotonicClock.monotonicNow = () =>
  performance.now() + slept + (document.hidden ? difference() - whenHidden : 0);
