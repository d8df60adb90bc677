import { delay } from './delay';
import { NO_CONNECTION, PlatformFailure } from './failure';
import { networkState } from './networkState';
import { whenConnected } from './whenConnected';
import { withRetries } from './withRetries';

/** Pauses before each retry, in milliseconds. */
const RETRY_PAUSES = [500, 2_000, 5_000] as const;

/**
 * Loads a module on first use: `lazyLoad(() => import('./part'))` returns the function that does so. A failed
 * download is retried unless the device is offline. If all retries fail, the next call starts again.
 */
export function lazyLoad<Part>(load: () => Promise<Part>): () => Promise<Part> {
  let part: Promise<Part> | undefined;
  return () => {
    part ??= loadWithRetries(load).catch((error) => {
      part = undefined;
      throw error;
    });
    return part;
  };
}

const loadWithRetries = <Part>(load: () => Promise<Part>): Promise<Part> =>
  withRetries(load, async (error, retries) => {
    const pause = RETRY_PAUSES[retries];
    // Not the original error: the browser's message is for developers.
    if (pause === undefined || !(await networkState.fetch()))
      throw new PlatformFailure(NO_CONNECTION, (error as Error).message);
    await delay(pause);
  });

/**
 * Subscribes once the module is loaded, and waits for a connection if it can't be loaded. Returns the
 * function that unsubscribes, or cancels the subscription before it starts.
 */
export function subscribeWhenLoaded<Part>(
  load: () => Promise<Part>,
  subscribe: (part: Part) => () => void,
): () => void {
  let unsubscribe = () => {};
  let isUnsubscribed = false;
  const loading = withRetries(load, async (error) => {
    if (isUnsubscribed) throw error;
    await whenConnected();
    // The device may be connected and still not reach the server: don't retry in a tight loop.
    await delay(RETRY_PAUSES[0]);
  });
  loading.then(
    (part) => {
      if (!isUnsubscribed) unsubscribe = subscribe(part);
    },
    () => {}, // Nobody waits for the module any more.
  );
  return () => {
    isUnsubscribed = true;
    unsubscribe();
  };
}
