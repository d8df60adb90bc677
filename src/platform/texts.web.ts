import { type ComponentType, createElement } from 'react';
import { TextInput as PlainTextInput, StyleSheet, type TextInputProps, type TextProps } from 'react-native';
import { LightText } from './lightViews';

/** The text size from the browser's settings. A change takes effect after a reload. */
const scale = Math.max(1, Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 || 1);

export const useTextScale = (limit = Infinity): number => Math.min(scale, limit);

/** Applies the text size, which React Native for Web ignores. */
function withTextScale<Base>(Base: Base): Base {
  if (scale === 1) return Base;
  const Plain = Base as ComponentType<TextProps>;
  function ScaledText({ allowFontScaling = true, maxFontSizeMultiplier, ...text }: TextProps) {
    const factor = allowFontScaling ? Math.min(scale, maxFontSizeMultiplier || scale) : 1;
    const { fontSize, lineHeight } = StyleSheet.flatten(text.style) ?? {};
    const size = {
      ...(fontSize && { fontSize: fontSize * factor }),
      ...(lineHeight && { lineHeight: lineHeight * factor }),
    };
    return createElement(Plain, { ...text, style: [text.style, size] });
  }
  return ScaledText as Base;
}

export const Text = withTextScale(LightText);
/** Browsers don't clip texts at their box. */
export const DenseText = Text;
export const TextInput = withTextScale(withAccents(PlainTextInput));

/**
 * Browsers clip a one-line field at its line, which is too low for the accents on capitals. So the line takes over a
 * part of the field's padding.
 */
function withAccents<Base>(Base: Base): Base {
  const Plain = Base as ComponentType<TextInputProps>;
  function AccentedInput({ style, ...input }: TextInputProps) {
    const { fontSize, lineHeight, paddingTop, paddingBottom } = StyleSheet.flatten(style) ?? {};
    const isOneLine = !input.multiline && fontSize && !lineHeight;
    if (!isOneLine || typeof paddingTop !== 'number' || typeof paddingBottom !== 'number')
      return createElement(Plain, { ...input, style });
    const room = Math.min(paddingTop, paddingBottom, Math.ceil(ACCENTS * fontSize));
    const line = {
      lineHeight: Math.floor(FONT_LINE * fontSize) + 2 * room,
      paddingTop: paddingTop - room,
      paddingBottom: paddingBottom - room,
    };
    return createElement(Plain, { ...input, style: [style, line] });
  }
  return AccentedInput as Base;
}

// Relative to the font size: the line height of the font Overpass, and what its highest accents need above that.
const FONT_LINE = 1.266;
const ACCENTS = 0.27;
