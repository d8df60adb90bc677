interface Direction {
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
  private viewport?: DOMRect;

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

  get distanceFromEnd(): number {
    return this.contentLength - this.offset - this.length;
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
    const position = inverted ? this.contentLength - this.length - offset : offset;
    this.box.scrollTo({ [horizontal ? 'left' : 'top']: position, behavior });
  }

  /** The element's length, and its distance from the beginning of the viewport. */
  measure(element: Element): { distance: number; size: number } {
    const viewport = this.viewport ?? this.box.getBoundingClientRect();
    this.viewport = viewport;
    const rectangle = element.getBoundingClientRect();
    const { horizontal, inverted } = this.direction;
    if (horizontal) return { distance: rectangle.left - viewport.left, size: rectangle.width };
    return {
      distance: inverted ? viewport.bottom - rectangle.bottom : rectangle.top - viewport.top,
      size: rectangle.height,
    };
  }

  /** The children that are in the viewport, in the list's order. */
  *visibleChildren({ children }: Element): Generator<PositionedElement> {
    for (let index = 0; index < children.length; index += 1) {
      const element = children[this.direction.inverted ? children.length - 1 - index : index] as HTMLElement;
      const { distance, size } = this.measure(element);
      if (distance >= this.length) return;
      if (size > 0 && distance + size > 1) yield { element, distance, size };
    }
  }
}

export interface PositionedElement {
  readonly element: Element;
  /** From the beginning of the viewport. */
  readonly distance: number;
  readonly size: number;
}
