import { requireNativeModule } from 'expo';

/** `modules/ride`. React Native's own steady clock stands still while an Android phone sleeps. */
const service = requireNativeModule<{ elapsed(): number }>('Ride');

/** Milliseconds that pass whether the device sleeps or not, and whatever its clock is set to. They count from any moment. */
export const monotonicNow = (): number => service.elapsed();
