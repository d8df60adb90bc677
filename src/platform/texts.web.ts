import { type ComponentType, createElement } from 'react';
import { TextInput as PlainTextInput, StyleSheet, type TextProps } from 'react-native';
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
export const TextInput = withTextScale(PlainTextInput);
