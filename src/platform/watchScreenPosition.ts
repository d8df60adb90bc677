import type { View } from 'react-native';

/**
 * Polling intervals in milliseconds. It starts fast, since a new screen still slides in and its content
 * loads.
 */
const SOON = 100;
const SELDOM = 1_000;

/**
 * Calls `look` at once and whenever the view may have moved on the screen. Returns the function that stops
 * it. React Native's `onLayout` only reports positions within the parent, so phones poll. Only browsers can
 * tell whether the view is in sight; on phones `isInSight` is always true.
 */
export function watchScreenPosition(_view: View, look: (isInSight: boolean) => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const lookAgain = (pause: number) => {
    look(true);
    timer = setTimeout(lookAgain, pause, Math.min(2 * pause, SELDOM));
  };
  lookAgain(SOON);
  return () => clearTimeout(timer);
}
