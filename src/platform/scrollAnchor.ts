import type { ListMetrics, PositionedElement } from './listMetrics';

/**
 * Scroll anchoring: keeps what the rider is reading in place while content before it is added, removed or
 * resized. The anchor is the first picture or text that begins in the viewport, or else the row around it, or
 * else the next row.
 */
export class ScrollAnchor {
  private held: readonly PositionedElement[] = [];
  private position = 0;
  /** The key of the first row in the viewport. */
  row?: string;

  /** A cheap version of `remember` for use during scrolling: anchors to a row. */
  anchorToRow(metrics: ListMetrics, element: Element, way: number): void {
    // A row below the viewport is no anchor: a header fills the screen and may still grow.
    this.held = way < metrics.length ? [{ element, distance: way }] : [];
    this.row = (element as HTMLElement).dataset.row;
    this.position = metrics.position;
  }

  /** Finds a precise anchor. Call this when scrolling has stopped. `rows` is the element around the rows. */
  anchorToContent(metrics: ListMetrics, rows: Element): void {
    const held = [...metrics.visibleChildren(rows)];
    let inner = held[0];
    this.row = (inner?.element as HTMLElement | undefined)?.dataset.row;
    while (inner && inner.distance < 0) {
      [inner] = metrics.visibleChildren(inner.element);
      if (inner) held.unshift(inner);
    }
    this.held = held;
    this.position = metrics.position;
  }

  /** How far the anchor was moved by anything but scrolling. Undefined when all anchors are gone. */
  measureShift(metrics: ListMetrics): number | undefined {
    // Either a header fills the screen or there are no rows.
    if (this.held.length === 0) return 0;
    const known = this.held.find(({ element }) => element.isConnected);
    return (
      known && metrics.measure(known.element).distance + metrics.position - known.distance - this.position
    );
  }
}
