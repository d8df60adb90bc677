import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type * as Phones from './ColoredTextInput';
import { Text, TextInput } from './texts';

/**
 * A browser's text field has one colour. So it lies transparent over a text that is broken into the same lines. That text
 * makes both as high as they are, and where there is no more room they scroll together.
 */
export const ColoredTextInput: typeof Phones.ColoredTextInput = ({ runs, style, textStyle, ...input }) => {
  const { color } = StyleSheet.flatten(textStyle) ?? {};
  /** Then the field is as high as what it says about itself. */
  const isEmpty = runs.every(({ text }) => text === '');
  return (
    <View style={[style, scrolling]}>
      <View>
        <Text aria-hidden style={[textStyle, sameLines]}>
          {runs.map(({ text, color }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: words have nothing else to tell them apart, and no state.
            <Text key={index} style={{ color }}>
              {text}
            </Text>
          ))}
          {isEmpty ? <Text style={{ opacity: 0 }}>{input.placeholder || LINE_HOLDER}</Text> : LINE_HOLDER}
        </Text>
        <TextInput
          {...input}
          multiline
          value={runs.map(({ text }) => text).join('')}
          style={[textStyle, sameLines, styles.input, { caretColor: color } as TextStyle]}
        />
      </View>
    </View>
  );
};

export const placeCursor: typeof Phones.placeCursor = (input, offset) =>
  // The component is the page's element.
  (input as unknown as HTMLTextAreaElement | null)?.setSelectionRange(offset, offset);

/** Has no width, but makes a line: of what follows the last line break, or where there is no text at all. */
const LINE_HOLDER = '\u200b';

// React Native's form for browsers passes these on. Letters that move closer to their neighbours would not do so where
// the colour changes.
const scrolling = { overflowX: 'hidden', overflowY: 'auto' } as ViewStyle;
const sameLines = {
  fontKerning: 'none',
  fontVariantLigatures: 'none',
  unicodeBidi: 'plaintext',
  whiteSpace: 'pre-wrap',
  overflowWrap: 'break-word',
} as TextStyle;

const styles = StyleSheet.create({
  input: {
    ...StyleSheet.absoluteFill,
    height: '100%',
    width: '100%',
    overflow: 'hidden',
    color: 'transparent',
    // Whoever uses the field shows that it has the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
