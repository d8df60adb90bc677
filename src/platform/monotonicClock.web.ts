import { estimatedNow } from './estimatedNow';
import type * as MonotonicClock from './monotonicClock';

/** In many browsers `performance.now()` stops while the device sleeps. */
export const monotonicNow: typeof MonotonicClock.monotonicNow = estimatedNow;
