import type { ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView as ScrollView } from 'react-native-keyboard-controller';

/** Scrolls the input that has the focus to above the keyboard, with room for a message below it. */
export function KeyboardAwareScrollView(props: ScrollViewProps) {
  return <ScrollView bottomOffset={32} {...props} />;
}
