import { useState } from 'react';
import { useInterval } from './useInterval';

/** The current time, updated every `interval` ms; never for null. */
export function useNow(interval: number | null = 30_000): number {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), interval);
  return now;
}
