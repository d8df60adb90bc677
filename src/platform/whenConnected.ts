import { networkState } from './networkState';

/** Resolves when the device is online. */
export async function whenConnected(): Promise<void> {
  if (await networkState.fetch()) return;
  let unsubscribe = () => {};
  await new Promise<void>((done) => {
    unsubscribe = networkState.subscribe((isConnected) => {
      if (isConnected) done();
    });
  });
  unsubscribe();
}
