import type * as MonotonicClock from './monotonicClock';

/** On iPhones it also counts while they sleep. */
export const monotonicNow: typeof MonotonicClock.monotonicNow = () => performance.now();
