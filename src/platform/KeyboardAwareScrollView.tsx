import type { Ref } from 'react';
import type { ScrollView as PlainScrollView, ScrollViewProps } from 'react-native';
import {
  type KeyboardAwareScrollViewRef,
  KeyboardAwareScrollView as ScrollView,
} from 'react-native-keyboard-controller';
import { WithKeyboard } from './lazyKeyboardProvider';

interface Props extends ScrollViewProps {
  ref?: Ref<PlainScrollView>;
}

/** Scrolls the input that has the focus to above the keyboard, with room for a message below it. */
export function KeyboardAwareScrollView({ ref, ...view }: Props) {
  // What it gives can do more than a `ScrollView`.
  return (
    <WithKeyboard>
      <ScrollView bottomOffset={32} {...view} ref={ref as Ref<KeyboardAwareScrollViewRef>} />
    </WithKeyboard>
  );
}
