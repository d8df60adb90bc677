import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';
import type * as ClampedText from './clampedText';

/** In a browser, a text is cut when its content is higher than its box. */
export const useClampedText: typeof ClampedText.useClampedText = (limit, _lineHeight, isOpen) => {
  const ref = useRef<Text>(null);
  // An expanded text was cut before, or it could not have been expanded.
  const [isCut, setIsCut] = useState(isOpen);
  const isClamped = Boolean(limit) && !isOpen;

  function measure() {
    // In browsers, a component's ref is its DOM element.
    const element = ref.current as unknown as HTMLElement | null;
    // On a hidden screen every height is 0. The last result is kept, or the text below would jump when the
    // screen is shown again.
    if (element?.clientHeight && isClamped) setIsCut(element.scrollHeight > element.clientHeight + 1);
  }
  useLayoutEffect(measure);

  // The number of lines changes with the page's width and the font.
  const onResize = useEffectEvent(measure);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    measureFunctions.set(element, () => onResize());
    observer.observe(element);
    return () => observer.unobserve(element);
  }, []);

  return { isCut, clamp: { ref, numberOfLines: isClamped ? limit : undefined } };
};

/**
 * One observer for all texts. React Native's `onLayout` would measure each text's position up to the root.
 */
const observer = new ResizeObserver((entries) => {
  for (const { target } of entries) measureFunctions.get(target)?.();
});
const measureFunctions = new WeakMap<Element, () => void>();
