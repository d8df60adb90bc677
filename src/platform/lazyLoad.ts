import { NO_CONNECTION, PlatformFailure } from './failure';
import { networkState } from './networkState';
import { whenConnected } from './whenConnected';

/** In milliseconds, before each further try. */
const PAUSES = [500, 2_000, 5_000];

/**
 * For a part of the application that not everybody needs: `lazyLoad(() => import('./part'))` gives the function that
 * loads it at the first call. A lost download is tried again, unless the device has no connection; after that the next
 * call tries again.
 */
export function lazyLoad<Part>(load: () => Promise<Part>): () => Promise<Part> {
  let part: Promise<Part> | undefined;
  return () => {
    part ??= insist(load).catch((error) => {
      part = undefined;
      throw error;
    });
    return part;
  };
}

async function insist<Part>(load: () => Promise<Part>): Promise<Part> {
  for (let tries = 0; ; tries += 1) {
    try {
      return await load();
    } catch (error) {
      const pause = PAUSES[tries];
      // The browser's own words are for developers.
      if (pause === undefined || !(await networkState.fetch()))
        throw new PlatformFailure(NO_CONNECTION, (error as Error).message);
      await new Promise((done) => setTimeout(done, pause));
    }
  }
}

/**
 * Begins to listen once the part is there. As a listener waits for its connection, this waits for one to load the part. The
 * function that it returns ends the listening, or keeps it from beginning.
 */
export function listenWhenLoaded<Part>(
  load: () => Promise<Part>,
  listen: (part: Part) => () => void,
): () => void {
  let end = () => {};
  let isOver = false;
  async function begin(): Promise<void> {
    const part = await load().catch(() => undefined);
    if (isOver) return;
    if (part !== undefined) {
      end = listen(part);
      return;
    }
    await whenConnected();
    // The connection may let nothing through.
    await new Promise((done) => setTimeout(done, PAUSES[0]));
    await begin();
  }
  void begin();
  return () => {
    isOver = true;
    end();
  };
}
