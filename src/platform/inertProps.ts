import type { ViewProps } from 'react-native';

/**
 * Props that make a covered or hidden view unreachable for keyboard focus and screen readers. React Native
 * doesn't know `inert`: only browsers apply it.
 */
export const inertProps = (isOut: boolean) =>
  ({
    'aria-hidden': isOut,
    inert: isOut,
    // React Native creates some views only once they are hidden. Phones then take the content out of the window
    // and put it into the new view, which closes the keyboard and starts maps and web pages anew.
    collapsable: false,
  }) as ViewProps;
