import { Children, type CSSProperties, type TouchEvent, useEffect, useLayoutEffect, useRef } from 'react';
import { isMotionReduced } from './motion';
import type { PagerProps } from './Pager';

/** Without an event for this long, in milliseconds, the pages stand still. */
const REST_MS = 80;

/**
 * The browser scrolls the pages by itself, as smoothly as it scrolls a list. A swipe to the right at the first page would
 * leave Brumo, but for the page's `overscroll-behavior: none`. Nothing inside may set that for its sideways direction:
 * Chromium then forgets what the page said.
 */
export function Pager({ index, onIndexChange, position, onMove, isSwipeable, children }: PagerProps) {
  const overflowX = isSwipeable ? 'auto' : 'hidden';
  const frame = useRef<HTMLDivElement>(null);
  const shown = useRef<number>(undefined);
  /** What moves the pages: a finger, the way to the page that was asked for, or else what a finger has left to go. */
  const mover = useRef<'finger' | 'index'>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    const { current: pages } = frame;
    if (!pages || shown.current === index) return;
    // On the way to a page further off, those between them would have to be drawn.
    const isNextDoor = shown.current !== undefined && Math.abs(shown.current - index) === 1;
    shown.current = index;
    mover.current = 'index';
    const behavior = isNextDoor && !isMotionReduced() ? 'smooth' : 'instant';
    pages.scrollTo({ left: index * pages.clientWidth, behavior });
  }, [index]);

  useEffect(() => {
    const { current: pages } = frame;
    if (!pages) return;
    // A window that is turned, or a screen that comes back, has the same page in front.
    const observer = new ResizeObserver(() => {
      pages.scrollTo({ left: (shown.current ?? 0) * pages.clientWidth, behavior: 'instant' });
    });
    observer.observe(pages);
    return () => {
      observer.disconnect();
      clearTimeout(timer.current);
    };
  }, []);

  /** Tells which page the rider has come to, as soon as the finger leaves it more than half in sight. */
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

  /** What scrolls sideways in a page keeps the finger that touches it, also at its end. */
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
