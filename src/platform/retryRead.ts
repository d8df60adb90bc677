import { delay } from './delay';
import { NO_CONNECTION } from './failure';
import { networkState } from './networkState';
import { withRetries } from './withRetries';

/** Pauses before each retry, in milliseconds. */
const RETRY_PAUSES = [500, 2_000] as const;

/**
 * Retries a request that only reads, in two cases. A request that breaks off while the device is online is
 * repeated after a pause. When the connection comes back after a loss, the request is sent again, since the
 * running one may hang until its timeout. The first response counts; of failures, only that of the newest
 * attempt.
 */
export function retryRead<Result>(request: () => Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    let isConnected = true;
    let newest: Promise<Result> | undefined;
    function start(): void {
      const attempt = withRetries(request, async (error, retries) => {
        const pause = RETRY_PAUSES[retries];
        const isBroken = (error as { code?: unknown }).code === NO_CONNECTION;
        if (!isBroken || !isConnected || pause === undefined) throw error;
        await delay(pause);
        if (attempt !== newest) throw error;
      });
      newest = attempt;
      attempt.then(
        (result) => {
          unsubscribe();
          resolve(result);
        },
        (error) => {
          if (attempt !== newest) return;
          unsubscribe();
          reject(error);
        },
      );
    }
    const unsubscribe = networkState.subscribe((isOnline) => {
      const isBack = isOnline && !isConnected;
      isConnected = isOnline;
      if (isBack) start();
    });
    start();
  });
}
