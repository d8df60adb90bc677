import { NO_CONNECTION } from './failure';
import { networkState } from './networkState';

/** In milliseconds, before each further try. */
const PAUSES: readonly number[] = [500, 2_000];

/**
 * For what only reads. On a bad line, and just after a new connection, a request may break off although the device has one: it
 * is tried again. What was under way when the connection went is often lost without a word, until its time is out: it is
 * asked for once more when the connection is back. The first answer counts, but of failures only the newest try's.
 */
export function retryRead<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    let tries = 0;
    let isConnected = true;
    async function begin([pause, ...pauses]: readonly number[]): Promise<void> {
      tries += 1;
      const mine = tries;
      const isNewest = () => mine === tries;
      try {
        resolve(await ask());
      } catch (error) {
        if (!isNewest()) return;
        const isBroken = (error as { code?: unknown }).code === NO_CONNECTION;
        if (isBroken && isConnected && pause !== undefined) {
          setTimeout(() => isNewest() && begin(pauses), pause);
          return;
        }
        reject(error);
      }
      stop();
    }
    const stop = networkState.listen((isThere) => {
      const isBack = isThere && !isConnected;
      isConnected = isThere;
      if (isBack) void begin(PAUSES);
    });
    void begin(PAUSES);
  });
}
