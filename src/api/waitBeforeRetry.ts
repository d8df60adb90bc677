import { networkState } from '@/platform/networkState';
import { reachability } from './reachability';

const FIRST_MS = 500;
const LONGEST_MS = 60_000;

/**
 * Waits before a request without a response is retried: twice as long after each retry, and until there is a
 * connection. The wait ends at once when the server can be reached again. `onStart` gets a function that ends it early.
 */
export function waitBeforeRetry(retries: number, onStart?: (retryNow: () => void) => void): Promise<void> {
  return new Promise((resolve) => {
    let isConnected = true;
    let isPauseOver = false;
    let subscriptions: readonly (() => void)[] = [];
    const finish = () => {
      clearTimeout(timer);
      for (const unsubscribe of subscriptions) unsubscribe();
      resolve();
    };
    const timer = setTimeout(
      () => {
        isPauseOver = true;
        if (isConnected) finish();
      },
      Math.min(FIRST_MS * 2 ** retries, LONGEST_MS),
    );
    subscriptions = [
      networkState.subscribe((isNowConnected) => {
        isConnected = isNowConnected;
        if (isNowConnected && isPauseOver) finish();
      }),
      reachability.onReconnect(finish),
    ];
    onStart?.(finish);
  });
}
