import { delay } from './delay';
import { NO_CONNECTION, PlatformFailure } from './failure';
import { networkState } from './networkState';
import { whenConnected } from './whenConnected';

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

async function loadWithRetries<Part>(load: () => Promise<Part>): Promise<Part> {
  for (let tries = 0; ; tries += 1) {
    try {
      return await load();
    } catch (error) {
      const pause = RETRY_PAUSES[tries];
      // Not the original error: the browser's message is for developers.
      if (pause === undefined || !(await networkState.fetch()))
        throw new PlatformFailure(NO_CONNECTION, (error as Error).message);
      await delay(pause);
    }
  }
}

/**
 * Subscribes once the module is loaded, and waits for a connection if it can't be loaded. Returns the
 * function that unsubscribes, or cancels the subscription before it begins.
 */
export function subscribeWhenLoaded<Part>(
  load: () => Promise<Part>,
  subscribe: (part: Part) => () => void,
): () => void {
  let end = () => {};
  let isOver = false;
  async function begin(): Promise<void> {
    const part = await load().catch(() => undefined);
    if (isOver) return;
    if (part !== undefined) {
      end = subscribe(part);
      return;
    }
    await whenConnected();
    // The device may be connected and still not reach the server: don't retry in a tight loop.
    await delay(RETRY_PAUSES[0]);
    await begin();
  }
  void begin();
  return () => {
    isOver = true;
    end();
  };
}
