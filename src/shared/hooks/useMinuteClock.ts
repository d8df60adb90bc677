import { useLayoutEffect, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

const MINUTE = 60_000;

const clock = createObservable(Date.now());
const tick = () => clock.set(Date.now());
let timer: ReturnType<typeof setInterval>;
let users = 0;

/**
 * The current time, updated for all callers at once, every minute: with a clock for each, an older entry could read
 * younger than the next one. It is also updated when a `time` appears that is hardly a minute old, such as that of a new
 * comment: its age is shown in seconds.
 */
export function useMinuteClock(time: number): number {
  const now = useSyncExternalStore(subscribe, clock.get);
  useLayoutEffect(() => {
    if (time > clock.get() - MINUTE) tick();
  }, [time]);
  return now;
}

/** The clock stands still while nobody looks at it. */
function subscribe(listener: () => void): () => void {
  users += 1;
  if (users === 1) {
    tick();
    timer = setInterval(tick, MINUTE);
  }
  const unsubscribe = clock.subscribe(listener);
  return () => {
    unsubscribe();
    users -= 1;
    if (users === 0) clearInterval(timer);
  };
}
