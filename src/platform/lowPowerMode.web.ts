import type * as LowPowerMode from './lowPowerMode';

/** Browsers don't report it. */
export const useLowPowerMode: typeof LowPowerMode.useLowPowerMode = () => false;
export const isLowPowerMode: typeof LowPowerMode.isLowPowerMode = async () => false;
