import type * as WatchScreenPosition from './watchScreenPosition';

const HUNDREDTHS = Array.from({ length: 101 }, (_, number) => number / 100);

/**
 * The browser watches a window that is as large as the view and lies just around it: whatever moves the view, a part of it
 * leaves the window. That costs nothing while nothing moves.
 */
export const watchScreenPosition: typeof WatchScreenPosition.watchScreenPosition = (view, look) => {
  const element = view as unknown as HTMLElement;
  let watch: IntersectionObserver | undefined;

  function begin(isInSight: boolean): void {
    watch?.disconnect();
    look(isInSight);
    const { clientWidth, clientHeight } = document.documentElement;
    const place = element.getBoundingClientRect();
    const { top, right, bottom, left } = place;
    const margins = [top, clientWidth - right, clientHeight - bottom, left].map(
      (px) => `${-Math.floor(px)}px`,
    );
    let isFirst = true;
    watch = new IntersectionObserver(
      ([entry]) => {
        if (!entry) return;
        // The first time it only tells how things are.
        const hasMoved = !isFirst || !isSame(element.getBoundingClientRect(), place);
        isFirst = false;
        if (hasMoved) begin(true);
        // What is scrolled out of sight, or behind an edge, is awaited at all of the screen.
        else if (isInSight && !entry.isIntersecting) begin(false);
      },
      { rootMargin: isInSight ? margins.join(' ') : undefined, threshold: HUNDREDTHS },
    );
    watch.observe(element);
  }

  // It begins by telling the size that there is. One that shrinks stays in its window.
  const sizes = new ResizeObserver(() => begin(true));
  sizes.observe(element);
  return () => {
    sizes.disconnect();
    watch?.disconnect();
  };
};

const isSame = (one: DOMRectReadOnly, other: DOMRectReadOnly): boolean =>
  one.x === other.x && one.y === other.y && one.width === other.width && one.height === other.height;
