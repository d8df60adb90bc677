import { networkState } from '@/platform/networkState';
import { reachability } from './reachability';

const FIRST_MS = 500;
const LONGEST_MS = 60_000;

/**
 * Waits before a request without a response is retried: twice as long after each retry, and until there is a connection.
 * The wait ends at once when the server can be reached again. `onStart` gets a function that ends it early.
 */
export function waitBeforeRetry(retries: number, onStart?: (retryNow: () => void) => void): Promise<void> {
  return new Promise((done) => {
    let isConnected = true;
    let isRested = false;
    let stops: readonly (() => void)[] = [];
    const end = () => {
      clearTimeout(timer);
      for (const stop of stops) stop();
      done();
    };
    const timer = setTimeout(
      () => {
        isRested = true;
        if (isConnected) end();
      },
      Math.min(FIRST_MS * 2 ** retries, LONGEST_MS),
    );
    stops = [
      networkState.subscribe((isThere) => {
        isConnected = isThere;
        if (isThere && isRested) end();
      }),
      reachability.onReconnect(end),
    ];
    onStart?.(end);
  });
}
