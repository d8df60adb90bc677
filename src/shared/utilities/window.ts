import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

/**
 * The shorter side of the window, in points: the maximum width of pictures, in both orientations. It changes when the
 * rider folds the phone or splits its screen.
 */
export const useWindowBreadth = (): number => useSyncExternalStore(subscribeToWindow, measure);

function subscribeToWindow(onChange: () => void) {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

let last = { width: 0, breadth: 0 };

function measure(): number {
  const { width, height } = Dimensions.get('window');
  const breadth = Math.round(Math.min(width, height));
  // A keyboard may lower the window, which must not shrink the pictures.
  if (width !== last.width || breadth > last.breadth) last = { width, breadth };
  return last.breadth;
}
