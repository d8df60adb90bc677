import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';

/**
 * Gestures are recognised only in here, and views make room for the keyboard only in here. This file has to be the
 * first that the application loads.
 */
export function GestureRoot({ children, ...view }: ComponentProps<typeof GestureHandlerRootView>) {
  return (
    <GestureHandlerRootView {...view}>
      <KeyboardProvider>{children}</KeyboardProvider>
    </GestureHandlerRootView>
  );
}
