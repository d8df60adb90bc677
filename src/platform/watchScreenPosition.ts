import type { View } from 'react-native';

/**
 * Polling intervals in milliseconds. It starts fast, since a new screen still slides in and its content
 * loads.
 */
const FIRST_INTERVAL_MS = 100;
const MAX_INTERVAL_MS = 1_000;

/**
 * Calls `listener` at once and whenever the view may have moved on the screen. Returns the function that stops
 * it. React Native's `onLayout` only reports positions within the parent, so phones poll. Only browsers can
 * tell whether riders see it; on phones `isInView` is always true.
 */
export function watchScreenPosition(_view: View, listener: (isInView: boolean) => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const poll = (pause: number) => {
    listener(true);
    timer = setTimeout(poll, pause, Math.min(2 * pause, MAX_INTERVAL_MS));
  };
  poll(FIRST_INTERVAL_MS);
  return () => clearTimeout(timer);
}
