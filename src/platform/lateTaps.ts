import type { ViewProps } from 'react-native';
import { appState } from './appState';
import { wasBlocked } from './doubleTapGuard';

/**
 * How far `performance.now()` is ahead of the clock that touches are stamped with: that one stands still while an iPhone
 * sleeps. It is the shortest time that a touch has seemed to take until it got here.
 */
let lead = Number.POSITIVE_INFINITY;

// A phone only sleeps while the application is in the background.
appState.listen((state) => {
  if (state === 'background') lead = Number.POSITIVE_INFINITY;
});

/**
 * Props for the view around the application. While a phone is busy, the second tap of a double tap waits, and may hit
 * what has appeared in the meantime. This takes such taps away from the controls.
 */
export const lateTaps: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent: { timestamp } }) {
    lead = Math.min(lead, performance.now() - timestamp);
    return wasBlocked(timestamp + lead);
  },
};
