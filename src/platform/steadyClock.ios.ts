import type * as SteadyClock from './steadyClock';

/** On iPhones it also counts while they sleep. */
export const steadyNow: typeof SteadyClock.steadyNow = () => performance.now();
