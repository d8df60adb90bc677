import { appState } from './appState';

/** Grows while the device sleeps, as `performance.now()` stops, and changes when somebody sets the clock. */
const clockDifference = () => Date.now() - performance.now();

/**
 * An estimate of how long the device has slept: while the application is in the background, any change of the
 * difference counts as sleep.
 */
let slept = 0;
/** The difference when the application went to the background; undefined while it is in the foreground. */
let differenceWhenLeft = appState.current() === 'background' ? clockDifference() : undefined;

appState.subscribe((state) => {
  if (state === 'background') {
    differenceWhenLeft ??= clockDifference();
  } else if (differenceWhenLeft !== undefined) {
    slept += clockDifference() - differenceWhenLeft;
    differenceWhenLeft = undefined;
  }
});

/**
 * Milliseconds since an arbitrary moment. Also counts while the device sleeps, and isn't affected by changes of the
 * system's time. Only Android has such a clock; for iPhones and browsers this is an estimate.
 */
export const monotonicNow = (): number =>
  performance.now() + slept + (differenceWhenLeft === undefined ? 0 : clockDifference() - differenceWhenLeft);
