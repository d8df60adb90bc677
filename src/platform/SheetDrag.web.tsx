/*
 * Reports vertical drags of a sheet by its handle or its content, using `usePointerDrag` for both.
 * On the content, a drag competes with the browser's scrolling: `canStart` decides which of them
 * gets the movement, and the touch listeners hold the browser back accordingly.
 */
import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import type { SheetDragProps } from './SheetDrag';
import { usePointerDrag } from './usePointerDrag';

export function SheetDrag({ handle, isScrollable, onDrag, onRelease, children }: SheetDragProps) {
  const scroller = useRef<HTMLDivElement>(null);
  // With scrollable content at its top, 12 points down drag the sheet, while 12 points up scroll.
  // Content that doesn't scroll drags both ways.
  const canStart = (distance: number) =>
    !isScrollable || (distance > 0 && (scroller.current?.scrollTop ?? 0) <= 0);

  useEffect(() => {
    if (!isScrollable) scroller.current?.scrollTo(0, 0);
  }, [isScrollable]);

  // An effect event, so that the listeners, which are added only once, still see the current
  // `isScrollable`.
  const keepFromScrolling = useEffectEvent((event: TouchEvent, distance: number) => {
    if (event.cancelable && canStart(distance)) event.preventDefault();
  });
  // Once a browser scrolls, it reports no further movements. React's own listeners can't prevent that.
  useEffect(() => {
    const { current: element } = scroller;
    if (!element) return;
    const listeners = new AbortController();
    const { signal } = listeners;
    let start = 0;
    const readY = ({ touches }: TouchEvent) => touches[0]?.clientY ?? 0;
    element.addEventListener(
      'touchstart',
      (event) => {
        start = readY(event);
      },
      { signal, passive: true },
    );
    // Must not be passive, or `preventDefault` would have no effect.
    element.addEventListener('touchmove', (event) => keepFromScrolling(event, readY(event) - start), {
      signal,
      passive: false,
    });
    // Removes both listeners, since they share the signal.
    return () => listeners.abort();
  }, []);

  return (
    <>
      <div style={styles.handle} {...usePointerDrag({ axis: 'y', onDrag, onRelease })}>
        {handle}
      </div>
      <div
        ref={scroller}
        style={{ ...styles.content, overflowY: isScrollable ? 'auto' : 'hidden' }}
        {...usePointerDrag({ axis: 'y', canStart, onDrag, onRelease })}
      >
        {children}
      </div>
    </>
  );
}

const styles = {
  handle: { display: 'flex', flexDirection: 'column', touchAction: 'none', userSelect: 'none' },
  content: {
    display: 'flex',
    flexDirection: 'column',
    flex: 1,
    minHeight: 0,
    touchAction: 'pan-y',
    userSelect: 'none',
    overscrollBehavior: 'none',
    scrollbarWidth: 'none',
  },
} satisfies Record<string, CSSProperties>;
