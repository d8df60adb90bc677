import type { ViewProps } from 'react-native';

/**
 * For what lies behind something else or stands before it: neither a browser's focus nor a screen reader gets into it.
 * React Native does not know `inert`: only browsers take it.
 */
export const inertProps = (isOut: boolean) => ({ 'aria-hidden': isOut, inert: isOut }) as ViewProps;
