import { Children, type CSSProperties, useLayoutEffect, useRef } from 'react';
import { isMotionReduced } from './motion';
import type { SlidesProps } from './Slides';

/**
 * Uses the browser's scrolling with snap points. Arrow keys scroll while something in a slide has the focus.
 */
export function Slides({ index, onIndexChange, slideWidth, children }: SlidesProps) {
  const frame = useRef<HTMLDivElement>(null);
  const shown = useRef<number>(undefined);
  /** During an animation to a new `index`, the slides in between aren't reported. */
  const isOnTheWay = useRef(false);

  const count = Children.count(children);
  const counted = useRef(count);

  useLayoutEffect(() => {
    const { current: list } = frame;
    // When slides are added or removed before the current one, the browser keeps showing the same slide,
    // which has a new index.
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

  // Space that lets the first and the last slide be centred, too.
  const room = slideWidth && <div style={{ flex: `0 0 calc(50% - ${slideWidth / 2}px)` }} />;
  return (
    <div ref={frame} style={styles.frame} onScroll={settle} onTouchStart={takeOver} onWheel={takeOver}>
      {room}
      {Children.map(children, (slide, place) => (
        // biome-ignore lint/a11y/noStaticElementInteractions: it only listens to the focus of its children
        <div
          style={slideWidth ? { ...styles.slide, ...narrow(slideWidth) } : styles.slide}
          onFocus={({ target }) => {
            // Browsers don't scroll to a focused element whose edge is already visible, as that of a
            // neighbouring slide is.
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
