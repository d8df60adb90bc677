import { type ComponentProps, useRef, useState } from 'react';
import type { View } from 'react-native';
import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';
import { WithKeyboard } from './lazyKeyboardProvider';

/**
 * Leaves room for the keyboard at its bottom. Measures its own position: the package's `automaticOffset` looks for the
 * view before a new screen is in the window, and then the keyboard would cover as much as the header is high.
 */
export function KeyboardAvoidingView({ behavior = 'padding', ...view }: ComponentProps<typeof AvoidingView>) {
  const frame = useRef<View>(null);
  /** The distance from the window's top to the parent's. */
  const [offset, setOffset] = useState(0);
  return (
    <WithKeyboard>
      <AvoidingView
        ref={frame}
        behavior={behavior}
        keyboardVerticalOffset={offset}
        onLayout={({ nativeEvent: { layout } }) =>
          frame.current?.measureInWindow((_left, top) => setOffset(top - layout.y))
        }
        {...view}
      />
    </WithKeyboard>
  );
}
