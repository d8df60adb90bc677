import { fetchUnreadCount } from '@/api/notifications';
import { reachability } from '@/api/reachability';
import { restBeforeRetry } from '@/api/restBeforeRetry';
import { appState } from '@/platform/appState';

/** After this many tries the rest between two of them is some seconds long. */
const FIRST_TRY = 3;
/** A server that stays for so long is back for good. */
const STABLE_MS = 60_000;

/**
 * Asks for something small now and then while the server can't be reached: its first answer tells all pages and lists that
 * they can load again. Returns what ends it.
 */
export function lookForServer(): () => void {
  let tries = FIRST_TRY;
  let lostAt = 0;
  let isReachable = true;
  let isLooking = false;

  async function look(): Promise<void> {
    isLooking = true;
    for (; !isReachable; tries += 1) {
      await restBeforeRetry(tries);
      // What comes of it is noted for every request.
      if (!isReachable && appState.current() === 'active') await fetchUnreadCount().catch(() => {});
    }
    isLooking = false;
  }

  const stop = reachability.listen((now) => {
    isReachable = now;
    if (now || isLooking) return;
    if (Date.now() - lostAt > STABLE_MS) tries = FIRST_TRY;
    lostAt = Date.now();
    void look();
  });
  return () => {
    stop();
    isReachable = true;
  };
}
