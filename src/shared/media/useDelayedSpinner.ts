import { useEffect, useRef, useState } from 'react';

/** Fast pictures show only the background, so that the spinner doesn't flash. */
const SLOW_MS = 1_000;

/** Whether to show a spinner: visible content takes long to load. Call the function when it has loaded. */
export function useDelayedSpinner(
  isInView: boolean,
  hasFailed: boolean,
): [isSlow: boolean, onLoad: () => void] {
  const [isSlow, setIsSlow] = useState(false);
  const hasLoaded = useRef(false);
  useEffect(() => {
    // When the rider retries, the content loads anew.
    if (hasFailed) hasLoaded.current = false;
    if (!isInView || hasFailed || hasLoaded.current) return;
    const timer = setTimeout(() => setIsSlow(!hasLoaded.current), SLOW_MS);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isInView, hasFailed]);

  function onLoad() {
    hasLoaded.current = true;
    setIsSlow(false);
  }
  return [isSlow, onLoad];
}
