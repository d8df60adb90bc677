import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { LazyKeyboardProvider } from './lazyKeyboardProvider';

/** Gestures are recognised only in here, and views make room for the keyboard only in here. */
export function GestureRoot({ children, ...view }: ComponentProps<typeof GestureHandlerRootView>) {
  return (
    <GestureHandlerRootView {...view}>
      <LazyKeyboardProvider>{children}</LazyKeyboardProvider>
    </GestureHandlerRootView>
  );
}
