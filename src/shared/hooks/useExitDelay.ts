import { useState } from 'react';
import { useTimeout } from './useTimeout';

/** Whether to render something: while it is visible, and for `ms` afterwards, the time of its exit animation. */
export function useExitDelay(isVisible: boolean, ms: number): boolean {
  const [isThere, setIsThere] = useState(isVisible);
  if (isVisible && !isThere) setIsThere(true);
  useTimeout(() => setIsThere(false), isVisible ? null : ms);
  return isThere;
}
