import { useEffect, useEffectEvent } from 'react';
import { networkState } from '@/platform/networkState';
import { isUnreached } from '@/store/notificationBar/getErrorMessage';
import { useBackOnline } from './useBackOnline';

const FIRST_PAUSE_MS = 5_000;
const LONGEST_PAUSE_MS = 60_000;
/** A failure that comes later after the last try belongs to another outage. */
const SAME_OUTAGE_MS = 30_000;

/**
 * For what stands in place of something that could not be loaded: calls `reload` with a new connection, and from time to time
 * where nothing gets through although the device has one, as with a weak signal.
 */
export function useReload(error: unknown, reload: () => void): void {
  const run = useEffectEvent(reload);
  useBackOnline(reload);
  useEffect(() => (isUnreached(error) ? tryLater(() => run()) : undefined), [error]);
}

const waiting = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;
let pause = FIRST_PAUSE_MS;
let triedAt = 0;

/** All try together, and wait twice as long each time. Returns what calls one off. */
function tryLater(run: () => void): () => void {
  if (waiting.size === 0) {
    const isSameOutage = Date.now() - triedAt < SAME_OUTAGE_MS;
    pause = isSameOutage ? Math.min(2 * pause, LONGEST_PAUSE_MS) : FIRST_PAUSE_MS;
    timer = setTimeout(tryNow, pause);
  }
  waiting.add(run);
  return () => {
    waiting.delete(run);
    if (waiting.size === 0) clearTimeout(timer);
  };
}

async function tryNow(): Promise<void> {
  const isConnected = await networkState.fetch();
  const all = [...waiting];
  waiting.clear();
  // Without a connection, they are called with the next one.
  if (!isConnected) return;
  triedAt = Date.now();
  for (const run of all) run();
}
