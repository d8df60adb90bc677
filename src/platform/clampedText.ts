import { type RefObject, useContext, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';
import { useTextScale } from './texts';
import { ListScrollContext } from './VirtualList';

interface ClampedText {
  /** Whether the text is longer than its limit. */
  readonly isCut: boolean;
  /** Props for the text. */
  readonly clamp: {
    readonly ref: RefObject<Text | null>;
    readonly numberOfLines?: number;
  };
}

/**
 * Clamps a text to `limit` lines of a known height and tells whether it was cut. Both are settled before the
 * first paint, so nothing below the text moves. `isOpen` shows the whole text, and so does no limit or 0.
 */
export function useClampedText(limit: number | undefined, lineHeight: number, isOpen: boolean): ClampedText {
  const ref = useRef<Text>(null);
  const scale = useTextScale();
  const [isCut, setIsCut] = useState<boolean>();

  // Phones don't report that a text was cut. So the text is laid out in full, measured, and clamped before it
  // is painted. Short texts need only that one layout.
  useLayoutEffect(() => {
    if (!limit) return;
    ref.current?.measure((_x, _y, _width, height) => setIsCut(height > (limit + 0.5) * lineHeight * scale));
  }, [limit, lineHeight, scale]);

  const scrollBy = useContext(ListScrollContext);
  const openHeight = useRef(0);
  const handleChange = useEffectEvent(() => {
    if (!isOpen && !openHeight.current) return;
    ref.current?.measure((_x, _y, _width, height, _pageX, top) => {
      // Closed by a rider who has read to its end, a long text would leave them some rows further down.
      if (!isOpen && top < 0) scrollBy(height - openHeight.current);
      openHeight.current = isOpen ? height : 0;
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the text is opened or closed
  useLayoutEffect(() => handleChange(), [isOpen]);

  return { isCut: isCut ?? false, clamp: { ref, numberOfLines: isCut && !isOpen ? limit : undefined } };
}
