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

/** Scrolls the focused input above the keyboard, with room for an error message below it. */
export function KeyboardAwareScrollView({ ref, ...view }: Props) {
  // The package's ref has more methods than a `ScrollView`'s.
  return (
    <WithKeyboard>
      <ScrollView bottomOffset={32} {...view} ref={ref as Ref<KeyboardAwareScrollViewRef>} />
    </WithKeyboard>
  );
}
