import type { ViewProps } from 'react-native';

/**
 * Props that make a covered or hidden view unreachable for keyboard focus and screen readers. React Native
 * doesn't know `inert`: only browsers apply it.
 */
export const inertProps = (isOut: boolean) => ({ 'aria-hidden': isOut, inert: isOut }) as ViewProps;
