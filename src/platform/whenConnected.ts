import { networkState } from './networkState';

/** Resolves when the device is online. */
export async function whenConnected(): Promise<void> {
  if (await networkState.fetch()) return;
  let stop = () => {};
  await new Promise<void>((done) => {
    stop = networkState.subscribe((isConnected) => {
      if (isConnected) done();
    });
  });
  stop();
}
