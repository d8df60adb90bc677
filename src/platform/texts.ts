import { type ComponentPropsWithRef, createElement } from 'react';
import { Platform, StyleSheet, Text, useWindowDimensions } from 'react-native';

export { Text, TextInput } from 'react-native';

/** The rider's text size: 1.3 stands for 130 %. `limit` caps it, like `maxFontSizeMultiplier`. */
export function useTextScale(limit = Infinity): number {
  return Math.min(useWindowDimensions().fontScale, limit);
}

/**
 * A text with a smaller line height than its font's own. React Native clips texts at their box, and with it the accents
 * above the first line's capitals. iOS also moves the text up by the missing space, and clips the capitals. So the box
 * reaches higher than the first line, and on iOS the text is moved back down.
 */
export function DenseText({ style, ...text }: ComponentPropsWithRef<typeof Text>) {
  const { fontSize = 0, lineHeight = Infinity, ...others } = StyleSheet.flatten(style) ?? {};
  const scale = useTextScale(text.maxFontSizeMultiplier ?? undefined);
  const missing = Math.max(0, FONT_LINE * fontSize - lineHeight) * scale;
  const padding = missing + ACCENTS * fontSize * scale;
  const ownMargin = others.marginTop ?? others.marginVertical ?? others.margin;
  const ownPadding = others.paddingTop ?? others.paddingVertical ?? others.padding;
  const position = {
    paddingTop: (typeof ownPadding === 'number' ? ownPadding : 0) + padding,
    marginTop: (typeof ownMargin === 'number' ? ownMargin : 0) - padding,
    transform: Platform.OS === 'ios' ? [{ translateY: missing / 2 }] : undefined,
  };
  return createElement(Text, { ...text, style: [style, position] });
}

// Relative to the font size: the line height of the font Overpass, and what its accents need above that.
const FONT_LINE = 1.266;
const ACCENTS = 0.05;
