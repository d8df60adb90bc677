import { useEffect, useRef, useState } from 'react';

/** Until then a calm ground says enough. */
const SLOW_MS = 1_000;

/** Whether something that is in view takes so long that it wants a spinner, and what ends the wait. */
export function useSlowness(isInView: boolean): [isSlow: boolean, end: () => void] {
  const [isSlow, setIsSlow] = useState(false);
  const isOver = useRef(false);
  useEffect(() => {
    if (!isInView || isOver.current) return;
    const timer = setTimeout(() => setIsSlow(!isOver.current), SLOW_MS);
    return () => clearTimeout(timer);
  }, [isInView]);

  function end() {
    isOver.current = true;
    setIsSlow(false);
  }
  return [isSlow && isInView, end];
}
