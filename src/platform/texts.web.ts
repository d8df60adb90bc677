import { type ComponentType, createElement } from 'react';
import { TextInput as PlainTextInput, StyleSheet, type TextProps } from 'react-native';
import { LightText } from './lightViews';

/** Riders choose the size of a page's letters in the browser's settings. It holds from the next start on. */
const scale = Math.max(1, Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 || 1);

export const useTextScale = (limit = Infinity): number => Math.min(scale, limit);

/** React Native's form for browsers gives every text the size that is written down. Phones enlarge it by themselves. */
function enlarged<Base>(Base: Base): Base {
  if (scale === 1) return Base;
  const Plain = Base as ComponentType<TextProps>;
  function Enlarged({ allowFontScaling = true, maxFontSizeMultiplier, ...text }: TextProps) {
    const factor = allowFontScaling ? Math.min(scale, maxFontSizeMultiplier || scale) : 1;
    const { fontSize, lineHeight } = StyleSheet.flatten(text.style) ?? {};
    const size = {
      ...(fontSize && { fontSize: fontSize * factor }),
      ...(lineHeight && { lineHeight: lineHeight * factor }),
    };
    return createElement(Plain, { ...text, style: [text.style, size] });
  }
  return Enlarged as Base;
}

export const Text = enlarged(LightText);
export const TextInput = enlarged(PlainTextInput);
