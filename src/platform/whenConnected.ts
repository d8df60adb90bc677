import { networkState } from './networkState';

/** Waits for a connection, if the device has none. */
export async function whenConnected(): Promise<void> {
  if (await networkState.fetch()) return;
  let stop = () => {};
  await new Promise<void>((done) => {
    stop = networkState.listen((isConnected) => {
      if (isConnected) done();
    });
  });
  stop();
}
