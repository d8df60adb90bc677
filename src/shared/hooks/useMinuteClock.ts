import { useLayoutEffect, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

const clock = createObservable(Date.now());
const tick = () => clock.set(Date.now());
let timer: ReturnType<typeof setInterval>;
let users = 0;

/**
 * The current time, updated for all callers at once, every minute: with a clock for each, an older entry could read
 * younger than the next one. `latest` is a time that must not lie ahead of the clock, such as that of a new comment.
 */
export function useMinuteClock(latest: number): number {
  const now = useSyncExternalStore(subscribe, clock.get);
  useLayoutEffect(() => {
    if (latest > clock.get()) tick();
  }, [latest]);
  return now;
}

/** The clock stands still while nobody looks at it. */
function subscribe(listener: () => void): () => void {
  users += 1;
  if (users === 1) {
    tick();
    timer = setInterval(tick, 60_000);
  }
  const unsubscribe = clock.subscribe(listener);
  return () => {
    unsubscribe();
    users -= 1;
    if (users === 0) clearInterval(timer);
  };
}
