import type { RefCallback } from 'react';
import type { Text } from 'react-native';

/** This low because riders may have enlarged the text. */
const MIN_SCALE = 0.45;

/** Browsers have no `adjustsFontSizeToFit`, so this sets the element's zoom. */
const fit: RefCallback<Text> = (text) => {
  if (!text) return;
  // In browsers, a component's ref is its DOM element.
  const element = text as unknown as HTMLElement;
  const observer = new ResizeObserver(() => {
    // React Native for Web doesn't call a ref's clean-up. But a removed element changes its size to 0, so the
    // observer runs once more and can disconnect.
    if (!element.isConnected) return observer.disconnect();
    element.style.setProperty('zoom', '1');
    const { clientWidth, scrollWidth } = element;
    // Text width doesn't scale exactly with the font size, hence the margin of 3 %.
    const scale = scrollWidth > clientWidth ? (0.97 * clientWidth) / scrollWidth : 1;
    element.style.setProperty('zoom', `${Math.max(MIN_SCALE, scale)}`);
  });
  observer.observe(element);
  if (element.parentElement) observer.observe(element.parentElement);
};

export const fitText = { numberOfLines: 1, ref: fit } as const;
