import type { ComponentProps } from 'react';
import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';
import { WithKeyboard } from './lazyKeyboardProvider';

/** Makes room for the keyboard at its foot, on Android too: the system does not, where screens reach to the edges. */
export function KeyboardAvoidingView({ behavior = 'padding', ...view }: ComponentProps<typeof AvoidingView>) {
  return (
    <WithKeyboard>
      <AvoidingView automaticOffset behavior={behavior} {...view} />
    </WithKeyboard>
  );
}
