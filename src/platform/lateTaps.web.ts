import type { ViewProps } from 'react-native';
import { wasBlocked } from './doubleTapGuard';

/** In browsers, controls react to clicks, even if the touch itself was intercepted. */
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
