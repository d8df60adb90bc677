import type { Ref } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { Text, TextInput } from './texts';

export interface ColoredTextInputProps extends Omit<TextInputProps, 'value' | 'multiline' | 'style'> {
  ref?: Ref<TextInput>;
  /** The text, taken apart where its colour changes. */
  runs: readonly ColoredRun[];
  /** Of the field: its room, its lines, its greatest height. */
  style?: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
}

export interface ColoredRun {
  readonly text: string;
  /** That of the text unless it has one. */
  readonly color?: string;
}

/** A text field of several lines, as high as its text, in which some words have a colour. */
export const ColoredTextInput = ({ runs, style, textStyle, ...input }: ColoredTextInputProps) => (
  <TextInput {...input} multiline style={[textStyle, style as TextStyle]}>
    {runs.map(({ text, color }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: words have nothing else to tell them apart, and no state.
      <Text key={index} style={{ color }}>
        {text}
      </Text>
    ))}
  </TextInput>
);

/** For after a change of the text. A key that is pressed before it comes to that makes it void. */
export function placeCursor(input: TextInput | null, offset: number): void {
  const place = input?.setSelection;
  // Android would move the cursor first, and then along with the text that grows.
  requestAnimationFrame(() => place?.(offset, offset));
}
