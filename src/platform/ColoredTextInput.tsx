import type { Ref } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { Text, TextInput } from './texts';

export interface ColoredTextInputProps extends Omit<TextInputProps, 'value' | 'multiline' | 'style'> {
  ref?: Ref<TextInput>;
  /** The text, split where its colour changes. */
  runs: readonly ColoredRun[];
  /** Styles of the field's box, such as its padding and its greatest height. */
  style?: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
}

export interface ColoredRun {
  readonly text: string;
  /** The text's own colour unless given. */
  readonly color?: string;
}

/** A multiline text field that grows with its text and shows some words in colour, such as mentions. */
export const ColoredTextInput = ({ runs, style, textStyle, ...input }: ColoredTextInputProps) => (
  <TextInput {...input} multiline style={[textStyle, style as TextStyle]}>
    {runs.map(({ text, color }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: runs have no id and no state.
      <Text key={index} style={{ color }}>
        {text}
      </Text>
    ))}
  </TextInput>
);

/**
 * Moves the cursor after the text was changed by the application. If the rider types before the next frame,
 * their own cursor position wins.
 */
export function placeCursor(input: TextInput | null, offset: number): void {
  const place = input?.setSelection;
  // On the next frame: Android would otherwise move the cursor before it inserts the new text, and shift it
  // again.
  requestAnimationFrame(() => place?.(offset, offset));
}
