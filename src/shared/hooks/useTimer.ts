import { type DependencyList, useEffect, useEffectEvent } from 'react';

/** Starts a timer and gives what stops it. */
type StartTimer = (tick: () => void, delay: number) => () => void;

/** What `useInterval` and `useTimeout` share. */
export function useTimer(
  start: StartTimer,
  callback: () => void,
  delay: number | null | undefined,
  runImmediately: boolean,
  dependencies: DependencyList,
): void {
  const tick = useEffectEvent(callback);

  useEffect(() => {
    if (runImmediately) tick();
  }, [runImmediately, ...dependencies]);

  useEffect(() => {
    if (delay == null) return;
    return start(() => tick(), delay);
  }, [start, delay, ...dependencies]);
}
