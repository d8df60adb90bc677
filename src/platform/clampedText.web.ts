import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';
import type * as ClampedText from './clampedText';

/** In a browser, a text that is cut is higher inside than outside. */
export const useClampedText: typeof ClampedText.useClampedText = (limit, _lineHeight, isOpen) => {
  const ref = useRef<Text>(null);
  // Whoever has opened it knew that there was more.
  const [isCut, setIsCut] = useState(isOpen);
  const isClamped = Boolean(limit) && !isOpen;

  function look() {
    // The component is the page's element.
    const element = ref.current as unknown as HTMLElement | null;
    // On a hidden screen nothing has a height. What was known holds, or the text below would jump on the way back.
    if (element?.clientHeight && isClamped) setIsCut(element.scrollHeight > element.clientHeight + 1);
  }
  useLayoutEffect(look);

  // Where the page's width or the typeface changes, there are more lines or fewer.
  const onResize = useEffectEvent(look);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    lookers.set(element, () => onResize());
    observer.observe(element);
    return () => observer.unobserve(element);
  }, []);

  return { isCut, clamp: { ref, numberOfLines: isClamped ? limit : undefined } };
};

/** One for all texts. React Native's `onLayout` would measure each of them up to the page's root. */
const observer = new ResizeObserver((entries) => {
  for (const { target } of entries) lookers.get(target)?.();
});
const lookers = new WeakMap<Element, () => void>();
