import { Children, type CSSProperties, type TouchEvent, useEffect, useLayoutEffect, useRef } from 'react';
import { isMotionReduced } from './motion';
import type { PagerProps } from './Pager';

/** After this time without a scroll event the pages have stopped. */
const REST_MS = 80;

/**
 * Uses the browser's scrolling with snap points. A swipe to the right on the first page would navigate back
 * in the browser, but `index.html` prevents it with `overscroll-behavior: none`. Nothing inside may set that
 * property for the horizontal direction: Chromium then ignores the page's setting.
 */
export function Pager({ index, onIndexChange, position, onMove, isSwipeable, children }: PagerProps) {
  const overflowX = isSwipeable ? 'auto' : 'hidden';
  const frame = useRef<HTMLDivElement>(null);
  const shown = useRef<number>(undefined);
  /** What scrolls the pages: a finger, a change of `index`, or (undefined) the momentum after a swipe. */
  const mover = useRef<'finger' | 'index'>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    const { current: pages } = frame;
    if (!pages || shown.current === index) return;
    // Animating to a distant page would render all pages between.
    const isNextDoor = shown.current !== undefined && Math.abs(shown.current - index) === 1;
    shown.current = index;
    mover.current = 'index';
    const behavior = isNextDoor && !isMotionReduced() ? 'smooth' : 'instant';
    pages.scrollTo({ left: index * pages.clientWidth, behavior });
  }, [index]);

  useEffect(() => {
    const { current: pages } = frame;
    if (!pages) return;
    // Keeps the current page when the window is resized or the screen is shown again.
    const observer = new ResizeObserver(() => {
      pages.scrollTo({ left: (shown.current ?? 0) * pages.clientWidth, behavior: 'instant' });
    });
    observer.observe(pages);
    return () => {
      observer.disconnect();
      clearTimeout(timer.current);
    };
  }, []);

  /** Reports the new page as soon as the finger lifts while more than half of it is visible. */
  function settle() {
    const { current: pages } = frame;
    if (!pages?.clientWidth || mover.current) return;
    const page = Math.round(pages.scrollLeft / pages.clientWidth);
    if (page === shown.current) return;
    shown.current = page;
    onIndexChange(page);
  }

  function waitForRest() {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (mover.current === 'index') mover.current = undefined;
      settle();
    }, REST_MS);
  }

  function follow() {
    const { current: pages } = frame;
    if (!pages?.clientWidth) return;
    const place = pages.scrollLeft / pages.clientWidth;
    position.setValue(place);
    onMove(place);
    settle();
    waitForRest();
  }

  /**
   * Turns the pager's scrolling off while the finger touches something that scrolls horizontally itself, even
   * at its end.
   */
  function touch({ target }: TouchEvent) {
    mover.current = 'finger';
    const { current: pages } = frame;
    for (let part = target as Element | null; pages && part && part !== pages; part = part.parentElement)
      if (part.scrollWidth > part.clientWidth && getComputedStyle(part).overflowX === 'auto')
        pages.style.overflowX = 'hidden';
  }

  function letGo({ touches }: TouchEvent) {
    mover.current = touches.length > 0 ? 'finger' : undefined;
    if (frame.current) frame.current.style.overflowX = overflowX;
    waitForRest();
  }

  return (
    <div
      ref={frame}
      style={{ ...styles.frame, overflowX }}
      onScroll={follow}
      onTouchStart={touch}
      onTouchEnd={letGo}
      onTouchCancel={letGo}
    >
      {Children.map(children, (page) => (
        <div style={styles.page}>{page}</div>
      ))}
    </div>
  );
}

const styles = {
  frame: {
    flex: 1,
    display: 'flex',
    minHeight: 0,
    overflowY: 'hidden',
    scrollSnapType: 'x mandatory',
    scrollbarWidth: 'none',
  },
  page: {
    flex: '0 0 100%',
    minWidth: 0,
    display: 'flex',
    flexDirection: 'column',
    overflow: 'hidden',
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  },
} as const satisfies Record<string, CSSProperties>;
