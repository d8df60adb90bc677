/*
 * Makes the calling component render again every 30 seconds with a fresh time.
 */
import { useState } from 'react';
import { useInterval } from '@/shared/hooks/useInterval';

/** The current time, updated regularly. */
export function useNow(): number {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), 30_000);
  return now;
}
