import { requireNativeModule } from 'expo';
import type * as MonotonicClock from './monotonicClock';

/** Brumo's own native module, in `modules/ride`. */
const service = requireNativeModule<{ elapsed(): number }>('Ride');

export const monotonicNow: typeof MonotonicClock.monotonicNow = () => service.elapsed();
