import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const TAG = 'brumo';

/** The screen stays on until the returned function is called. */
export function keepAwake(): () => void {
  // At worst the screen goes dark as it always does.
  const isAwake = activateKeepAwakeAsync(TAG).catch(() => {});
  return () => void isAwake.then(() => deactivateKeepAwake(TAG)).catch(() => {});
}
