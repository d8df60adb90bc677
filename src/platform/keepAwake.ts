import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const TAG = 'brumo';

/** Keeps the screen on until the returned function is called. */
export function keepAwake(): () => void {
  // A failure is harmless: the screen turns off as usual.
  const isAwake = activateKeepAwakeAsync(TAG).catch(() => {});
  return () => void isAwake.then(() => deactivateKeepAwake(TAG)).catch(() => {});
}
