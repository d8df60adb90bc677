import { useState } from 'react';
import { useTimeout } from './useTimeout';

/** Whether to render something: while it is visible, and for `ms` afterwards, the time of its exit animation. */
export function useExitDelay(isVisible: boolean, ms: number): boolean {
  const [isRendered, setIsRendered] = useState(isVisible);
  if (isVisible && !isRendered) setIsRendered(true);
  useTimeout(() => setIsRendered(false), isVisible ? null : ms);
  return isRendered;
}
