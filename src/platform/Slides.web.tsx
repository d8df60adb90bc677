import { Children, type CSSProperties, useLayoutEffect, useRef } from 'react';
import { isMotionReduced } from './motion';
import type { SlidesProps } from './Slides';

/** The browser scrolls and stops by itself; arrow keys turn while something in a slide has the focus. */
export function Slides({ index, onIndexChange, slideWidth, children }: SlidesProps) {
  const frame = useRef<HTMLDivElement>(null);
  const shown = useRef<number>(undefined);
  /** On the way to a slide that was asked for, those between don't count. */
  const isOnTheWay = useRef(false);

  const count = Children.count(children);
  const counted = useRef(count);

  useLayoutEffect(() => {
    const { current: list } = frame;
    // When slides come or go before the one in front, the browser stays with it, under another index.
    const areOthers = counted.current !== count;
    if (!list || (shown.current === index && !areOthers)) return;
    const isFirst = shown.current === undefined;
    shown.current = index;
    counted.current = count;
    if (isFirst && index === 0) return;
    isOnTheWay.current = true;
    const behavior = isFirst || areOthers || isMotionReduced() ? 'instant' : 'smooth';
    list.scrollTo({ left: index * (slideWidth ?? list.clientWidth), behavior });
  }, [index, slideWidth, count]);

  function settle() {
    const { current: list } = frame;
    if (!list?.clientWidth) return;
    const next = Math.round(list.scrollLeft / (slideWidth ?? list.clientWidth));
    if (next === shown.current) isOnTheWay.current = false;
    if (next === shown.current || isOnTheWay.current) return;
    shown.current = next;
    onIndexChange(next);
  }
  const takeOver = () => {
    isOnTheWay.current = false;
  };

  // Lets the first and the last one stand in the middle, too.
  const room = slideWidth && <div style={{ flex: `0 0 calc(50% - ${slideWidth / 2}px)` }} />;
  return (
    <div ref={frame} style={styles.frame} onScroll={settle} onTouchStart={takeOver} onWheel={takeOver}>
      {room}
      {Children.map(children, (slide, place) => (
        // biome-ignore lint/a11y/noStaticElementInteractions: it follows the focus of what stands in it
        <div
          style={slideWidth ? { ...styles.slide, ...narrow(slideWidth) } : styles.slide}
          onFocus={({ target }) => {
            // Of a neighbour the edge is seen: for the keyboard's focus, that is enough for the browser.
            if (place !== shown.current && target.matches(':focus-visible')) onIndexChange(place);
          }}
        >
          {slide}
        </div>
      ))}
      {room}
    </div>
  );
}

const narrow = (width: number): CSSProperties => ({ flexBasis: width, scrollSnapAlign: 'center' });

const styles = {
  frame: {
    display: 'flex',
    overflowX: 'auto',
    overflowY: 'hidden',
    scrollSnapType: 'x mandatory',
    scrollbarWidth: 'none',
  },
  slide: {
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: '100%',
    minWidth: 0,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  },
} as const satisfies Record<string, CSSProperties>;
