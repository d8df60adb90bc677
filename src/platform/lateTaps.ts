import type { ViewProps } from 'react-native';
import { wasBlocked } from './doubleTapGuard';

/**
 * Props for the view around the application. While a phone is busy, the second tap of a double tap waits, and may hit
 * what has appeared in the meantime. This keeps such taps from the controls.
 */
export const lateTaps: ViewProps = {
  onStartShouldSetResponderCapture: ({ nativeEvent }) => wasBlocked(nativeEvent.timestamp),
};
