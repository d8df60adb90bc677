import { useState } from 'react';
import { useTimeout } from './useTimeout';

/** Whether something is still to be seen: it is there as long as it is visible, and for the `ms` that it takes to leave. */
export function useExitDelay(isVisible: boolean, ms: number): boolean {
  const [isThere, setIsThere] = useState(isVisible);
  if (isVisible && !isThere) setIsThere(true);
  useTimeout(() => setIsThere(false), isVisible ? null : ms);
  return isThere;
}
