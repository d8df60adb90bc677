import type { RefCallback } from 'react';
import type { Text } from 'react-native';

const SMALLEST = 0.6;

/** Browsers cut a text that is too long, and don't make it smaller by themselves. */
const fit: RefCallback<Text> = (text) => {
  // React Native's form for browsers says so when the text goes, and passes no clean-up on.
  if (!text) return;
  // In a browser the component is the page's element.
  const element = text as unknown as HTMLElement;
  const observer = new ResizeObserver(() => {
    element.style.setProperty('zoom', '1');
    const { clientWidth, scrollWidth } = element;
    // Letters don't shrink as evenly as their size.
    const scale = scrollWidth > clientWidth ? (0.97 * clientWidth) / scrollWidth : 1;
    element.style.setProperty('zoom', `${Math.max(SMALLEST, scale)}`);
  });
  observer.observe(element);
  if (element.parentElement) observer.observe(element.parentElement);
  return () => observer.disconnect();
};

export const fitText = { numberOfLines: 1, ref: fit } as const;
