import { Children, type CSSProperties, type TouchEvent, useEffect, useLayoutEffect, useRef } from 'react';
import { isMotionReduced } from './motion';
import type { PagerProps } from './Pager';

/** After this time without a scroll event the pages have stopped. */
const SCROLL_END_MS = 80;

/**
 * Uses the browser's scrolling with snap points. A swipe to the right on the first page would navigate back
 * in the browser, but `index.html` prevents it with `overscroll-behavior: none`. Nothing inside may set that
 * property for the horizontal direction: Chromium then ignores the setting of the page.
 */
export function Pager({ index, onIndexChange, position, onScroll, isSwipeable, children }: PagerProps) {
  const overflowX = isSwipeable ? 'auto' : 'hidden';
  const frame = useRef<HTMLDivElement>(null);
  const shownPage = useRef<number>(undefined);
  /** What scrolls the pages: a finger, a change of `index`, or (undefined) the momentum after a swipe. */
  const scrolledBy = useRef<'finger' | 'index'>(undefined);
  const scrollEndTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    const { current: pages } = frame;
    if (!pages || shownPage.current === index) return;
    // Animating to a distant page would render all pages between.
    const isAdjacent = shownPage.current !== undefined && Math.abs(shownPage.current - index) === 1;
    shownPage.current = index;
    scrolledBy.current = 'index';
    const behavior = isAdjacent && !isMotionReduced() ? 'smooth' : 'instant';
    pages.scrollTo({ left: index * pages.clientWidth, behavior });
  }, [index]);

  useEffect(() => {
    const { current: pages } = frame;
    if (!pages) return;
    // Keeps the current page when the window is resized or the screen is shown again.
    const observer = new ResizeObserver(() => jumpTo(pages, shownPage.current));
    observer.observe(pages);
    return () => {
      observer.disconnect();
      clearTimeout(scrollEndTimer.current);
    };
  }, []);

  /** Reports the new page as soon as the finger lifts while more than half of it is visible. */
  function reportPage() {
    const { current: pages } = frame;
    if (!pages?.clientWidth || scrolledBy.current) return;
    const page = Math.round(pages.scrollLeft / pages.clientWidth);
    if (page === shownPage.current) return;
    shownPage.current = page;
    onIndexChange(page);
  }

  function waitForScrollEnd() {
    clearTimeout(scrollEndTimer.current);
    scrollEndTimer.current = setTimeout(() => {
      if (scrolledBy.current === 'index') {
        scrolledBy.current = undefined;
        // An input on the new page that gets the focus ends the animation half-way.
        if (frame.current) jumpTo(frame.current, shownPage.current);
      }
      reportPage();
    }, SCROLL_END_MS);
  }

  function handleScroll() {
    const { current: pages } = frame;
    if (!pages?.clientWidth) return;
    const newPosition = pages.scrollLeft / pages.clientWidth;
    position.setValue(newPosition);
    onScroll(newPosition);
    reportPage();
    waitForScrollEnd();
  }

  /**
   * Turns the pager's scrolling off while the finger touches something that scrolls horizontally itself, even
   * at its end.
   */
  function handleTouchStart({ target }: TouchEvent) {
    scrolledBy.current = 'finger';
    const { current: pages } = frame;
    for (let part = target as Element | null; pages && part && part !== pages; part = part.parentElement)
      if (part.scrollWidth > part.clientWidth && getComputedStyle(part).overflowX === 'auto')
        pages.style.overflowX = 'hidden';
  }

  function handleTouchEnd({ touches }: TouchEvent) {
    scrolledBy.current = touches.length > 0 ? 'finger' : undefined;
    if (frame.current) frame.current.style.overflowX = overflowX;
    waitForScrollEnd();
  }

  return (
    <div
      ref={frame}
      style={{ ...styles.frame, overflowX }}
      onScroll={handleScroll}
      onTouchStart={handleTouchStart}
      onTouchEnd={handleTouchEnd}
      onTouchCancel={handleTouchEnd}
    >
      {Children.map(children, (page) => (
        <div style={styles.page}>{page}</div>
      ))}
    </div>
  );
}

const jumpTo = (pages: HTMLElement, page = 0) =>
  pages.scrollTo({ left: page * pages.clientWidth, behavior: 'instant' });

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
