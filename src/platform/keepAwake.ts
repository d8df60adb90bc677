import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const TAG = 'brumo';

/** Keeps the screen on until the returned function is called. */
export function keepAwake(): () => void {
  // Released first: after Android has recreated the activity, the package believes that the new one is still
  // kept awake. A failure is harmless: the screen turns off as usual.
  const activated = deactivateKeepAwake(TAG)
    .then(() => activateKeepAwakeAsync(TAG))
    .catch(() => {});
  return () => void activated.then(() => deactivateKeepAwake(TAG)).catch(() => {});
}
