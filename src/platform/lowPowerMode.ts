import { isLowPowerModeEnabledAsync, useLowPowerMode } from 'expo-battery';

/** The device saves power, and may find its position less often. False where it can't tell. */
export { useLowPowerMode };

export const isLowPowerMode = (): Promise<boolean> => isLowPowerModeEnabledAsync().catch(() => false);
