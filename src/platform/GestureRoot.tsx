import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { LazyKeyboardProvider } from './lazyKeyboardProvider';

/** Wraps the application: gestures and keyboard avoidance only work inside it. */
export function GestureRoot({ children, ...view }: ComponentProps<typeof GestureHandlerRootView>) {
  return (
    <GestureHandlerRootView {...view}>
      <LazyKeyboardProvider>{children}</LazyKeyboardProvider>
    </GestureHandlerRootView>
  );
}
