import type { View } from 'react-native';

/** In milliseconds. Right after something has appeared its screen still slides in, and what stands above it loads. */
const SOON = 100;
const SELDOM = 1_000;

/**
 * Calls `look` at once and whenever a view may have moved on the screen, until the function that it returns is called.
 * React Native tells of a view's place in its parent only, and not when the parent moves: so this looks by itself, and
 * soon only once a second. Browsers tell, too, whether anything of the view is to be seen.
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
