import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';
import { useTextScale } from './texts';

interface ClampedText {
  /** Whether the text is longer than its limit. */
  readonly isCut: boolean;
  /** What the text is given. */
  readonly clamp: {
    readonly ref: RefObject<Text | null>;
    readonly numberOfLines?: number;
    onLayout?(): void;
  };
}

/**
 * Cuts a text after some lines of a known height, and knows whether there is more. Both are settled before the text
 * is first seen, so nothing below it moves. `isOpen` shows the whole; no limit, or 0, does so for good.
 */
export function useClampedText(limit: number | undefined, lineHeight: number, isOpen: boolean): ClampedText {
  const ref = useRef<Text>(null);
  const scale = useTextScale();
  const [isCut, setIsCut] = useState<boolean>();

  // A phone doesn't say that it has cut a text. But what it has laid out in full can be measured and cut before anything
  // is drawn, and a text that is short enough is laid out only this once.
  useLayoutEffect(() => {
    if (!limit) return;
    ref.current?.measure((_x, _y, _width, height) => setIsCut(height > (limit + 0.5) * lineHeight * scale));
  }, [limit, lineHeight, scale]);

  return { isCut: isCut ?? false, clamp: { ref, numberOfLines: isCut && !isOpen ? limit : undefined } };
}
