import type * as MonotonicClock from './monotonicClock';

/** On iPhones `performance.now()` also counts during sleep. */
export const monotonicNow: typeof MonotonicClock.monotonicNow = () => performance.now();
