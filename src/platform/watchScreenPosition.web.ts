import type * as WatchScreenPosition from './watchScreenPosition';

const HUNDREDTHS = Array.from({ length: 101 }, (_, number) => number / 100);

/**
 * Uses an IntersectionObserver whose area is exactly the view's current position: any movement takes a part
 * of the view out of it. This costs nothing while nothing moves.
 */
export const watchScreenPosition: typeof WatchScreenPosition.watchScreenPosition = (view, listener) => {
  const element = view as unknown as HTMLElement;
  let observer: IntersectionObserver | undefined;

  function observe(isInView: boolean): void {
    observer?.disconnect();
    listener(isInView);
    const { clientWidth, clientHeight } = document.documentElement;
    const position = element.getBoundingClientRect();
    const { top, right, bottom, left } = position;
    const margins = [top, clientWidth - right, clientHeight - bottom, left].map(
      (px) => `${-Math.floor(px)}px`,
    );
    let isFirst = true;
    observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry) return;
        // The first call reports the current state, not a change.
        const hasMoved = !isFirst || !isSame(element.getBoundingClientRect(), position);
        isFirst = false;
        if (hasMoved) observe(true);
        // A view that has left the screen, or is cut off by its edge, is watched on the whole screen.
        else if (isInView && !entry.isIntersecting) observe(false);
      },
      { rootMargin: isInView ? margins.join(' ') : undefined, threshold: HUNDREDTHS },
    );
    observer.observe(element);
  }

  // The first call comes at once and starts the observer. It is also needed for a view that shrinks, which
  // stays within the observed area.
  const sizeObserver = new ResizeObserver(() => observe(true));
  sizeObserver.observe(element);
  return () => {
    sizeObserver.disconnect();
    observer?.disconnect();
  };
};

const isSame = (one: DOMRectReadOnly, other: DOMRectReadOnly): boolean =>
  one.x === other.x && one.y === other.y && one.width === other.width && one.height === other.height;
