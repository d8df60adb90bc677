import type { ListMetrics, PositionedElement } from './listMetrics';

/**
 * Scroll anchoring: keeps what the rider is reading in place while content before it is added, removed or
 * resized. The anchor is the first picture or text that begins in the viewport, or else the row around it.
 */
export class ScrollAnchor {
  /** From the innermost element to its row. */
  private anchors: readonly PositionedElement[] = [];
  /** The scroll position and the length of the viewport when they were measured. */
  private position = 0;
  private viewportLength = 0;
  /** The key of the first row in the viewport. */
  row?: string;

  /** A cheap version of `anchorToContent` for use during scrolling. `size` is 0 for a row that is still loading. */
  anchorToRow(metrics: ListMetrics, row: PositionedElement): void {
    // A row below the viewport is no anchor: then a header fills the screen, and it may still grow.
    this.anchors = row.distance < metrics.length ? [row] : [];
    this.row = keyOf(row);
    this.position = metrics.position;
    this.viewportLength = metrics.length;
  }

  /** Finds a precise anchor. Call this when scrolling has stopped. `rows` is the element around the rows. */
  anchorToContent(metrics: ListMetrics, rows: Element): void {
    const [row] = metrics.visibleChildren(rows);
    if (row) this.anchorToRow(metrics, row);
    else this.anchors = [];
    let inner = row;
    while (inner && inner.distance < 0) {
      [inner] = metrics.visibleChildren(inner.element);
      // The parts of a text are no anchors: they keep their size when it is cut.
      if (!inner || getComputedStyle(inner.element).display === 'inline') return;
      this.anchors = [inner, ...this.anchors];
    }
  }

  /**
   * Continues with another row, which began `gap` points after that of the anchor. If it was below the viewport, it
   * takes the other one's place.
   */
  continueWith(element: Element, gap: number): void {
    this.row = keyOf({ element });
    const last = this.anchors.at(-1);
    if (!last) return;
    const distance = last.distance + gap;
    const wasVisible = distance < this.viewportLength;
    this.anchors = [{ element, distance: wasVisible ? distance : Math.max(0, last.distance), size: 0 }];
  }

  /** How far the anchor was moved by anything but scrolling. Undefined when all anchors are gone. */
  measureShift(metrics: ListMetrics): number | undefined {
    // Either a header fills the screen or there are no rows.
    if (this.anchors.length === 0) return 0;
    const anchor = this.anchors.find(({ element }) => element.isConnected);
    if (!anchor) return undefined;
    const { distance, size } = metrics.measure(anchor.element);
    // Of what begins before the viewport, such as a long text that the rider closes, only the end was in it.
    const lostLength = anchor.distance < 0 ? Math.max(0, anchor.size - size) : 0;
    return distance - lostLength + metrics.position - anchor.distance - this.position;
  }

  /** Call this after scrolling by a measured shift: the next measurement would find it again. */
  acceptShift(shift: number): void {
    this.position += shift;
  }
}

const keyOf = ({ element }: Pick<PositionedElement, 'element'>) => (element as HTMLElement).dataset.row;
