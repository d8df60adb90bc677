import type { ViewProps } from 'react-native';

/**
 * Props that make a covered or hidden view unreachable for keyboard focus and screen readers. React Native
 * doesn't know `inert`: only browsers apply it.
 */
export const inertProps = (isInert: boolean) =>
  ({
    'aria-hidden': isInert,
    inert: isInert,
    // React Native creates some views only once they are hidden. Phones then take the content out of the window
    // and put it into the new view, which closes the keyboard and reloads maps and web pages.
    collapsable: false,
  }) as ViewProps;
