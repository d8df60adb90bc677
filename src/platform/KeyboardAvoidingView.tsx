import type { ComponentProps } from 'react';
import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';
import { WithKeyboard } from './lazyKeyboardProvider';

/**
 * Leaves room for the keyboard at its bottom. Android needs this too, since edge-to-edge screens aren't
 * resized.
 */
export function KeyboardAvoidingView({ behavior = 'padding', ...view }: ComponentProps<typeof AvoidingView>) {
  return (
    <WithKeyboard>
      <AvoidingView automaticOffset behavior={behavior} {...view} />
    </WithKeyboard>
  );
}
