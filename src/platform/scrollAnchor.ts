import type { ListMetrics, PositionedElement } from './listMetrics';

/**
 * Scroll anchoring: keeps what the rider is reading in place while content before it is added, removed or
 * resized. The anchor is the first picture or text that begins in the viewport, or else the row around it, or
 * else the next row.
 */
export class ScrollAnchor {
  private anchors: readonly PositionedElement[] = [];
  private position = 0;
  /** The key of the first row in the viewport. */
  row?: string;

  /** A cheap version of `anchorToContent` for use during scrolling. */
  anchorToRow(metrics: ListMetrics, element: Element, distance: number): void {
    // A row below the viewport is no anchor: then a header fills the screen, and it may still grow.
    this.anchors = distance < metrics.length ? [{ element, distance }] : [];
    this.row = (element as HTMLElement).dataset.row;
    this.position = metrics.position;
  }

  /** Finds a precise anchor. Call this when scrolling has stopped. `rows` is the element around the rows. */
  anchorToContent(metrics: ListMetrics, rows: Element): void {
    const anchors = [...metrics.visibleChildren(rows)];
    let inner = anchors[0];
    this.row = (inner?.element as HTMLElement | undefined)?.dataset.row;
    while (inner && inner.distance < 0) {
      [inner] = metrics.visibleChildren(inner.element);
      if (inner) anchors.unshift(inner);
    }
    this.anchors = anchors;
    this.position = metrics.position;
  }

  /** How far the anchor was moved by anything but scrolling. Undefined when all anchors are gone. */
  measureShift(metrics: ListMetrics): number | undefined {
    // Either a header fills the screen or there are no rows.
    if (this.anchors.length === 0) return 0;
    const anchor = this.anchors.find(({ element }) => element.isConnected);
    if (!anchor) return undefined;
    const { distance } = metrics.measure(anchor.element);
    return distance + metrics.position - anchor.distance - this.position;
  }

  /** Call this after scrolling by a measured shift: the next measurement would find it again. */
  acceptShift(shift: number): void {
    this.position += shift;
  }
}
