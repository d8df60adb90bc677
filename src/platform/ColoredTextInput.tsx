import { type Ref, useEffect, useReducer, useRef } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { Text, TextInput } from './texts';

interface ColoredTextInputProps extends Omit<TextInputProps, 'value' | 'multiline' | 'style'> {
  ref?: Ref<TextInput>;
  /** The text, split where its colour changes. */
  runs: readonly ColoredRun[];
  /** Styles of the field's box, such as its padding and its greatest height. */
  style?: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
}

interface ColoredRun {
  readonly text: string;
  /** The text's own colour unless given. */
  readonly color?: string;
}

/** A multiline text field that grows with its text and shows some words in colour, such as mentions. */
export function ColoredTextInput({ runs, style, textStyle, onChangeText, ...input }: ColoredTextInputProps) {
  const content = runs.map(({ text }) => text).join('');
  const typedText = useRef(content);
  const [measureCount, measureAgain] = useReducer((count: number) => count + 1, 0);
  // When the application changes the text, phones still measure the old one: a sent message would leave a high field.
  useEffect(() => {
    if (content === typedText.current) return;
    typedText.current = content;
    measureAgain();
  }, [content]);
  return (
    <TextInput
      {...input}
      multiline
      onChangeText={(text) => {
        typedText.current = text;
        onChangeText?.(text);
      }}
      // React Native measures the field again when one of its styles changes. This one makes no difference otherwise.
      style={[textStyle, style as TextStyle, { minHeight: measureCount % 2 }]}
    >
      {runs.map(({ text, color }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: runs have no id and no state.
        <Text key={index} style={{ color }}>
          {text}
        </Text>
      ))}
    </TextInput>
  );
}

/**
 * Moves the cursor after the text was changed by the application. If the rider types before the next frame,
 * their own cursor position wins.
 */
export function placeCursor(input: TextInput | null, offset: number): void {
  const setSelection = input?.setSelection;
  // On the next frame: Android would otherwise move the cursor before it inserts the new text, and shift it
  // again.
  requestAnimationFrame(() => setSelection?.(offset, offset));
}
