import type { DependencyList } from 'react';
import { useTimer } from './useTimer';

/**
 * Calls the latest `callback` every `delay` ms; a missing `delay` stops it. `runImmediately` also calls it at the
 * start. The timer restarts when `delay` or one of the `dependencies` changes.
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
