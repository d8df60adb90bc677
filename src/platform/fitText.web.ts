import type { RefCallback } from 'react';
import type { Text } from 'react-native';

/** Of a text that riders have made larger, too: then it is not much smaller than drawn. */
const SMALLEST = 0.45;

/** Browsers cut a text that is too long, and don't make it smaller by themselves. */
const fit: RefCallback<Text> = (text) => {
  if (!text) return;
  // In a browser the component is the page's element.
  const element = text as unknown as HTMLElement;
  const observer = new ResizeObserver(() => {
    // React Native's form for browsers calls no clean-up. A text that goes has lost its size, so this is called once more.
    if (!element.isConnected) return observer.disconnect();
    element.style.setProperty('zoom', '1');
    const { clientWidth, scrollWidth } = element;
    // Letters don't shrink as evenly as their size.
    const scale = scrollWidth > clientWidth ? (0.97 * clientWidth) / scrollWidth : 1;
    element.style.setProperty('zoom', `${Math.max(SMALLEST, scale)}`);
  });
  observer.observe(element);
  if (element.parentElement) observer.observe(element.parentElement);
};

export const fitText = { numberOfLines: 1, ref: fit } as const;
