import { Children, type CSSProperties, useLayoutEffect, useRef } from 'react';
import { isMotionReduced } from './motion';
import type { SlidesProps } from './Slides';

/**
 * Uses the browser's scrolling with snap points. Arrow keys scroll while something in a slide has the focus.
 */
export function Slides({ index, onIndexChange, slideWidth, children }: SlidesProps) {
  const frame = useRef<HTMLDivElement>(null);
  const shownSlide = useRef<number>(undefined);
  /** During an animation to a new `index`, the slides in between aren't reported. */
  const isAnimating = useRef(false);

  const count = Children.count(children);
  const lastCount = useRef(count);

  useLayoutEffect(() => {
    const { current: list } = frame;
    // When slides are added or removed before the current one, the browser keeps showing the same slide,
    // which has a new index.
    const hasCountChanged = lastCount.current !== count;
    if (!list || (shownSlide.current === index && !hasCountChanged)) return;
    const isFirst = shownSlide.current === undefined;
    shownSlide.current = index;
    lastCount.current = count;
    if (isFirst && index === 0) return;
    const behavior = isFirst || hasCountChanged || isMotionReduced() ? 'instant' : 'smooth';
    // An instant change passes no other slide, and sends no event if the list is already there.
    isAnimating.current = behavior === 'smooth';
    list.scrollTo({ left: index * (slideWidth ?? list.clientWidth), behavior });
  }, [index, slideWidth, count]);

  function reportSlide() {
    const { current: list } = frame;
    if (!list?.clientWidth) return;
    const next = Math.round(list.scrollLeft / (slideWidth ?? list.clientWidth));
    if (next === shownSlide.current) isAnimating.current = false;
    if (next === shownSlide.current || isAnimating.current) return;
    shownSlide.current = next;
    onIndexChange(next);
  }
  const endAnimation = () => {
    isAnimating.current = false;
  };

  // Space that lets the first and the last slide be centred, too.
  const spacer = slideWidth && <div style={{ flex: `0 0 calc(50% - ${slideWidth / 2}px)` }} />;
  return (
    <div
      ref={frame}
      style={styles.frame}
      onScroll={reportSlide}
      onTouchStart={endAnimation}
      onWheel={endAnimation}
    >
      {spacer}
      {Children.map(children, (slide, number) => (
        // biome-ignore lint/a11y/noStaticElementInteractions: it only listens to the focus of its children
        <div
          style={slideWidth ? { ...styles.slide, ...narrowSlide(slideWidth) } : styles.slide}
          onFocus={({ target }) => {
            // Browsers don't scroll to a focused element whose edge is already visible, as that of a
            // neighbouring slide is.
            if (number !== shownSlide.current && target.matches(':focus-visible')) onIndexChange(number);
          }}
        >
          {slide}
        </div>
      ))}
      {spacer}
    </div>
  );
}

const narrowSlide = (width: number): CSSProperties => ({ flexBasis: width, scrollSnapAlign: 'center' });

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
