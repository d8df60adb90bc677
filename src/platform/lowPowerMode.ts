import { addLowPowerModeListener, isLowPowerModeEnabledAsync } from 'expo-battery';
import { useEffect, useState } from 'react';
import { whileInForeground } from './appState';

export const isLowPowerMode = (): Promise<boolean> => isLowPowerModeEnabledAsync().catch(() => false);

/** Whether the device saves power, which may make positions rarer. False if unknown. */
export function useLowPowerMode(): boolean {
  const [isOn, setOn] = useState(false);
  useEffect(
    () =>
      whileInForeground(() => {
        // On Android, changes in the system's settings are not reported: Brumo is in the background then.
        void isLowPowerMode().then(setOn);
        const subscription = addLowPowerModeListener(({ lowPowerMode }) => setOn(lowPowerMode));
        return () => subscription.remove();
      }),
    [],
  );
  return isOn;
}
