import type { DependencyList } from 'react';
import { useTimer } from './useTimer';

/** As `useInterval`, but calls the latest `callback` only once, `delay` ms after the start or the last change. */
export function useTimeout(
  callback: () => void,
  delay: number | null | undefined,
  runImmediately = false,
  dependencies: DependencyList = [],
): void {
  useTimer(startTimeout, callback, delay, runImmediately, dependencies);
}

function startTimeout(tick: () => void, delay: number): () => void {
  const timer = setTimeout(tick, delay);
  return () => clearTimeout(timer);
}
