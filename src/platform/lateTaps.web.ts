import type { ViewProps } from 'react-native';
import { wasBlocked } from './doubleTapGuard';

/** In browsers a click presses a control, whatever has become of the touch. */
document.addEventListener(
  'click',
  (click) => {
    const isByKeyboard = click.detail === 0;
    if (isByKeyboard || !wasBlocked(click.timeStamp)) return;
    click.stopPropagation();
    click.preventDefault();
  },
  { capture: true },
);

export const lateTaps: ViewProps = {};
