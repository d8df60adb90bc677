export interface Direction {
  horizontal?: boolean | null;
  /** Whether the list starts at the bottom. */
  inverted?: boolean | null;
}

/**
 * Measures a list's scroll position and rows, independent of its direction. Create a new one for each event,
 * since it caches measurements.
 */
export class ListMetrics {
  /** Cached, since each measurement may force a layout. */
  private outer?: DOMRect;

  constructor(
    private readonly box: HTMLElement,
    private readonly direction: Direction,
  ) {}

  /** The length of the viewport; 0 while the screen is hidden. */
  get length(): number {
    return this.direction.horizontal ? this.box.clientWidth : this.box.clientHeight;
  }

  get contentLength(): number {
    return this.direction.horizontal ? this.box.scrollWidth : this.box.scrollHeight;
  }

  /** The scroll offset from the list's beginning. */
  get offset(): number {
    const { horizontal, inverted } = this.direction;
    if (horizontal) return this.box.scrollLeft;
    return inverted ? this.contentLength - this.length - this.box.scrollTop : this.box.scrollTop;
  }

  /**
   * A scroll position that only scrolling changes. The `offset` of an inverted list also changes when the
   * list grows.
   */
  get position(): number {
    const { horizontal, inverted } = this.direction;
    return horizontal ? this.box.scrollLeft : inverted ? -this.box.scrollTop : this.box.scrollTop;
  }

  scrollTo(offset: number, behavior: ScrollBehavior = 'instant'): void {
    const { horizontal, inverted } = this.direction;
    const way = inverted ? this.contentLength - this.length - offset : offset;
    this.box.scrollTo({ [horizontal ? 'left' : 'top']: way, behavior });
  }

  /** The element's length, and its distance from the beginning of the viewport. */
  measure(element: Element): { way: number; size: number } {
    const outer = this.outer ?? this.box.getBoundingClientRect();
    this.outer = outer;
    const inner = element.getBoundingClientRect();
    const { horizontal, inverted } = this.direction;
    if (horizontal) return { way: inner.left - outer.left, size: inner.width };
    return { way: inverted ? outer.bottom - inner.bottom : inner.top - outer.top, size: inner.height };
  }

  /** The children that are in the viewport, in the list's order. */
  *seenIn({ children }: Element): Generator<Placed> {
    for (let number = 0; number < children.length; number += 1) {
      const element = children[
        this.direction.inverted ? children.length - 1 - number : number
      ] as HTMLElement;
      const { way, size } = this.measure(element);
      if (way >= this.length) return;
      if (size > 0 && way + size > 1) yield { element, way };
    }
  }
}

interface Placed {
  readonly element: Element;
  readonly way: number;
}

/**
 * Scroll anchoring: keeps what the rider is reading in place while content before it is added, removed or
 * resized. The anchor is the first picture or text that begins in the viewport, or else the row around it, or
 * else the next row.
 */
export class ScrollAnchor {
  private held: readonly Placed[] = [];
  private position = 0;
  /** The key of the first row in the viewport. */
  row?: string;

  /** A cheap version of `remember` for use during scrolling: anchors to a row. */
  noteRow(metrics: ListMetrics, element: Element, way: number): void {
    // A row below the viewport is no anchor: a header fills the screen and may still grow.
    this.held = way < metrics.length ? [{ element, way }] : [];
    this.row = (element as HTMLElement).dataset.row;
    this.position = metrics.position;
  }

  /** Finds a precise anchor. Call this when scrolling has stopped. `rows` is the element around the rows. */
  remember(metrics: ListMetrics, rows: Element): void {
    const held = [...metrics.seenIn(rows)];
    let inner = held[0];
    this.row = (inner?.element as HTMLElement | undefined)?.dataset.row;
    while (inner && inner.way < 0) {
      [inner] = metrics.seenIn(inner.element);
      if (inner) held.unshift(inner);
    }
    this.held = held;
    this.position = metrics.position;
  }

  /** How far the anchor was moved by anything but scrolling. Undefined when all anchors are gone. */
  shift(metrics: ListMetrics): number | undefined {
    // Either a header fills the screen or there are no rows.
    if (this.held.length === 0) return 0;
    const known = this.held.find(({ element }) => element.isConnected);
    return known && metrics.measure(known.element).way + metrics.position - known.way - this.position;
  }
}
