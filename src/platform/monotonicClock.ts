import { requireNativeModule } from 'expo';

/** From `modules/ride`, since React Native's own monotonic clock stops while an Android phone sleeps. */
const service = requireNativeModule<{ elapsed(): number }>('Ride');

/**
 * Milliseconds since an arbitrary moment. Also counts while the device sleeps, and isn't affected by changes
 * of the system's time.
 */
export const monotonicNow = (): number => service.elapsed();
