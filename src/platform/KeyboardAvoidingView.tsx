import type { ComponentProps } from 'react';
import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';

/** Makes room for the keyboard at its foot, on Android too: the system does not, where screens reach to the edges. */
export function KeyboardAvoidingView({ behavior = 'padding', ...view }: ComponentProps<typeof AvoidingView>) {
  return <AvoidingView automaticOffset behavior={behavior} {...view} />;
}
