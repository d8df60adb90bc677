import { type DependencyList, useEffect, useEffectEvent } from 'react';

/** Starts a timer and returns a function that stops it. */
type StartTimer = (tick: () => void, delay: number) => () => void;

/** The shared part of `useInterval` and `useTimeout`. */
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
