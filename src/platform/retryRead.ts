import { NO_CONNECTION } from './failure';
import { networkState } from './networkState';

/** Pauses before each retry, in milliseconds. */
const RETRY_PAUSES: readonly number[] = [500, 2_000];

/**
 * Retries a request that only reads, in two cases. A request that breaks off while the device is online is
 * repeated after a pause. When the connection comes back after a loss, the request is sent again, since the
 * running one may hang until its timeout. The first answer counts; of failures, only that of the newest
 * attempt.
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
    const stop = networkState.subscribe((isThere) => {
      const isBack = isThere && !isConnected;
      isConnected = isThere;
      if (isBack) void begin(RETRY_PAUSES);
    });
    void begin(RETRY_PAUSES);
  });
}
