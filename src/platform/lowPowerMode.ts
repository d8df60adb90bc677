import { isLowPowerModeEnabledAsync, useLowPowerMode } from 'expo-battery';

/** Whether the device saves power, which may make positions rarer. False if unknown. */
export { useLowPowerMode };

export const isLowPowerMode = (): Promise<boolean> => isLowPowerModeEnabledAsync().catch(() => false);
