import type { DependencyList } from 'react';
import { useTimer } from './useTimer';

/**
 * Calls the newest `callback` every `delay` ms, and never while there is no `delay`. `runImmediately` calls it at the
 * start as well. The period starts anew when `delay` or one of the `dependencies` changes.
 */
export function useInterval(
  callback: () => void,
  delay: number | null | undefined,
  runImmediately = false,
  dependencies: DependencyList = [],
): void {
  useTimer(startInterval, callback, delay, runImmediately, dependencies);
}

function startInterval(tick: () => void, delay: number): () => void {
  const timer = setInterval(tick, delay);
  return () => clearInterval(timer);
}
