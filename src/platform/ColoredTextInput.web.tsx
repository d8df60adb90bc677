import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type * as Phones from './ColoredTextInput';
import { Text, TextInput } from './texts';

/**
 * A browser's text field has only one colour. So a transparent field is rendered over a coloured text that
 * breaks into the same lines. The text sets the height of both, and they scroll together.
 */
export const ColoredTextInput: typeof Phones.ColoredTextInput = ({ runs, style, textStyle, ...input }) => {
  const { color } = StyleSheet.flatten(textStyle) ?? {};
  /** An empty field takes its height from its placeholder. */
  const isEmpty = runs.every(({ text }) => text === '');
  return (
    <View style={[style, scrolling]}>
      <View>
        <Text aria-hidden style={[textStyle, sameLines]}>
          {runs.map(({ text, color }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: runs have no id and no state.
            <Text key={index} style={{ color }}>
              {text}
            </Text>
          ))}
          {isEmpty ? (
            <Text style={{ opacity: 0 }}>{input.placeholder || ZERO_WIDTH_SPACE}</Text>
          ) : (
            ZERO_WIDTH_SPACE
          )}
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
  // In browsers, a component's ref is its DOM element.
  (input as unknown as HTMLTextAreaElement | null)?.setSelectionRange(offset, offset);

/** Gives a height to an empty text and to the line after a trailing line break. */
const ZERO_WIDTH_SPACE = '\u200b';

// React Native for Web passes these styles on. Kerning and ligatures are off because they stop where the
// colour changes, and the two texts would no longer match.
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
    // No focus ring here: the component around the field shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
