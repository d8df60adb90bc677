/*
 * Asks for the current state first, and only when offline subscribes until a change reports a
 * connection.
 */
import { networkState } from './networkState';

/** Resolves when the device is online. */
export async function whenConnected(): Promise<void> {
  if (await networkState.fetch()) return;
  let unsubscribe = () => {};
  await new Promise<void>((resolve) => {
    unsubscribe = networkState.subscribe((isConnected) => {
      if (isConnected) resolve();
    });
  });
  unsubscribe();
}
