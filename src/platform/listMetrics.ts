export interface Direction {
  horizontal?: boolean | null;
  /** From the bottom up. */
  inverted?: boolean | null;
}

/** Measures a list in points from its beginning, whichever way it runs. Good for one moment. */
export class ListMetrics {
  /** Each question may cost the browser a layout. */
  private outer?: DOMRect;

  constructor(
    private readonly box: HTMLElement,
    private readonly direction: Direction,
  ) {}

  /** How much of the list is seen at once. None while its screen is hidden. */
  get length(): number {
    return this.direction.horizontal ? this.box.clientWidth : this.box.clientHeight;
  }

  get contentLength(): number {
    return this.direction.horizontal ? this.box.scrollWidth : this.box.scrollHeight;
  }

  /** How far the list is scrolled. */
  get offset(): number {
    const { horizontal, inverted } = this.direction;
    if (horizontal) return this.box.scrollLeft;
    return inverted ? this.contentLength - this.length - this.box.scrollTop : this.box.scrollTop;
  }

  /** What scrolling alone changes. The offset of a list that runs upwards grows with the list, too. */
  get position(): number {
    const { horizontal, inverted } = this.direction;
    return horizontal ? this.box.scrollLeft : inverted ? -this.box.scrollTop : this.box.scrollTop;
  }

  scrollTo(offset: number, behavior: ScrollBehavior = 'instant'): void {
    const { horizontal, inverted } = this.direction;
    const way = inverted ? this.contentLength - this.length - offset : offset;
    this.box.scrollTo({ [horizontal ? 'left' : 'top']: way, behavior });
  }

  /** Where the element begins, counted from where the rider begins to see the list, and how long it is. */
  measure(element: Element): { way: number; size: number } {
    const outer = this.outer ?? this.box.getBoundingClientRect();
    this.outer = outer;
    const inner = element.getBoundingClientRect();
    const { horizontal, inverted } = this.direction;
    if (horizontal) return { way: inner.left - outer.left, size: inner.width };
    return { way: inverted ? outer.bottom - inner.bottom : inner.top - outer.top, size: inner.height };
  }

  /** The elements in `parent` of which something is seen, in the order of the list. */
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
 * Holds what the rider looks at where it is, while things before it come, go and grow: a picture or a text that begins
 * where the rider begins to see the list, or else the row that it is in, or else the next row.
 */
export class ScrollAnchor {
  private held: readonly Placed[] = [];
  private position = 0;
  /** The first row that is seen, maybe in part. */
  row?: string;

  /** Enough while the list moves: what stands there is not looked at for long. */
  noteRow(metrics: ListMetrics, element: Element, way: number): void {
    // Below what is seen it holds nothing: something above it fills the screen, and may still grow.
    this.held = way < metrics.length ? [{ element, way }] : [];
    this.row = (element as HTMLElement).dataset.row;
    this.position = metrics.position;
  }

  /** Call it when the list has come to rest. `rows` holds them. */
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

  /** How far it was moved, by anything but scrolling. Nothing when all that was seen is gone. */
  shift(metrics: ListMetrics): number | undefined {
    // What stands above the rows fills the screen, or there are none.
    if (this.held.length === 0) return 0;
    const known = this.held.find(({ element }) => element.isConnected);
    return known && metrics.measure(known.element).way + metrics.position - known.way - this.position;
  }
}
