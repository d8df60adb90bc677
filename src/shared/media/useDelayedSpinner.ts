import { useEffect, useRef, useState } from 'react';

/** Fast pictures show only the background, so that the spinner doesn't flash. */
const SLOW_MS = 1_000;

/** Whether to show a spinner: visible content takes long to load. Call the function when it has loaded. */
export function useDelayedSpinner(isInView: boolean): [isSlow: boolean, onLoad: () => void] {
  const [isSlow, setIsSlow] = useState(false);
  const hasLoaded = useRef(false);
  useEffect(() => {
    if (!isInView || hasLoaded.current) return;
    const timer = setTimeout(() => setIsSlow(!hasLoaded.current), SLOW_MS);
    return () => clearTimeout(timer);
  }, [isInView]);

  function onLoad() {
    hasLoaded.current = true;
    setIsSlow(false);
  }
  return [isSlow && isInView, onLoad];
}
