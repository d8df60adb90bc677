import { estimatedNow } from './estimatedNow';
import type * as MonotonicClock from './monotonicClock';

/** React Native's clock stops while an iPhone sleeps, as it does during a long pause of a ride. */
export const monotonicNow: typeof MonotonicClock.monotonicNow = estimatedNow;
