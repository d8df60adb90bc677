import {
  cloneElement,
  createElement,
  isValidElement,
  type ReactElement,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { flushSync } from 'react-dom';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { ListRow } from './ListRow';
import { ListEnds } from './listEnds';
import { ListMetrics } from './listMetrics';
import {
  extendRange,
  growTowards,
  type RenderedRange,
  RowSizes,
  rangeAfterChange,
  rangeBetween,
  rowToKeep,
} from './renderedRange';
import { ScrollAnchor } from './scrollAnchor';
import type { VirtualListProps } from './VirtualList';
import { ViewableRows } from './viewableRows';

export type { VirtualListHandle, VirtualListProps } from './VirtualList';

/**
 * An animated scroll starts at most this many screens from its target, or it would pass rows that aren't
 * rendered.
 */
const MAX_ANIMATED_SCREENS = 2;
/** After this time without movement, scrolling has stopped. */
const SCROLL_END_MS = 120;
/**
 * Up to this offset, in points, a list counts as being at its beginning and shows new rows. A thread has more
 * tolerance, since messages may arrive while a thumb moves.
 */
const START_TOLERANCE = { feed: 1, thread: 10 };

/** Smaller shifts are rounding errors. In points. */
const MIN_SHIFT = 0.5;

interface Rendered<Item> {
  readonly data: readonly Item[];
  readonly keys: readonly string[];
  readonly range: RenderedRange;
}

/**
 * React Native for Web's FlatList has no scroll anchoring, and inverts a list by flipping it, which also
 * flips the mouse wheel. This one avoids both, and renders only a few rows at a time.
 *
 * Only a range of the rows is rendered; padding takes the place of the others. After each render, before
 * the browser paints, the rows are measured and the scroll position is corrected (`handleRendered`). After the paint,
 * the next few rows are rendered, until the range reaches some screens beyond the viewport (`continueRendering`).
 */
export function VirtualList<Item>({
  ref,
  data,
  renderItem,
  keyExtractor,
  horizontal,
  inverted,
  initialNumToRender = 10,
  windowSize = 7,
  onEndReached,
  onEndReachedThreshold,
  viewabilityConfigCallbackPairs,
  onScroll,
  scrollEnabled = true,
  refreshControl,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
  style,
  contentContainerStyle,
  name,
}: VirtualListProps<Item>) {
  const scroller = useRef<View>(null);
  /** The element around the rows. */
  const rows = useRef<HTMLDivElement>(null);
  const [savedPosition] = useState(() => (name ? savedPositions.get(name) : undefined));
  const [sizes] = useState(() => savedPosition?.sizes ?? new RowSizes());
  const [anchor] = useState(() => new ScrollAnchor());
  const [ends] = useState(() => new ListEnds());
  const [viewability] = useState(() =>
    (viewabilityConfigCallbackPairs ?? []).map((pair) => ({ ...pair, viewable: new ViewableRows<Item>() })),
  );
  const [rendered, setRendered] = useState<Rendered<Item>>(() => {
    const keys = data.map(keyExtractor);
    const first = Math.max(0, savedPosition ? keys.indexOf(savedPosition.row) : 0);
    // With a header, no rows are rendered at first since it may fill the screen. If it doesn't, the first
    // rows are added before the first paint.
    const count = ListHeaderComponent && !savedPosition ? 0 : initialNumToRender;
    const end = Math.min(data.length, first + count);
    return { data, keys, range: { first, end, lead: sizes.sumOf(keys.slice(0, first)) } };
  });
  const { keys, range } = rendered;
  if (rendered.data !== data) {
    const newKeys = data.map(keyExtractor);
    const newRange = rangeAfterChange(range, keys, newKeys, sizes, anchor.row);
    setRendered({ data, keys: newKeys, range: newRange });
  }

  /** While true, the list stays at its beginning even when rows are added there. */
  const isAtStart = useRef(true);
  const isTouched = useRef(false);
  /** Whether `scrollToOffset` is animating. Corrections of the scroll position would end the animation. */
  const isAnimating = useRef(false);
  /** The range that is being rendered in a transition. */
  const pendingRange = useRef<RenderedRange>(undefined);
  const lastOffset = useRef(0);
  const isForward = useRef(true);
  /** The offset of the rows, after the padding and the header. */
  const rowsOffset = useRef(0);
  const viewabilityCheckedAt = useRef(0);
  const scrollEndTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** The rows of a restored list may still be loading, so its anchor stays until the first touch. */
  const canAnchor = () => isTouched.current || !savedPosition;
  const metrics = () => new ListMetrics(scroller.current as unknown as HTMLElement, { horizontal, inverted });
  // Sets the data together with its range. During a transition React may restart from an older state, and an
  // update of the range alone would be lost.
  const renderRange = (next: RenderedRange) => setRendered({ data, keys, range: next });

  /** Renders missing rows in the viewport at once, and those around it step by step. */
  function renderMissingRows(list: ListMetrics, canFlush: boolean): void {
    if (!list.length || !rows.current || keys.length === 0) return;
    // Otherwise the new anchor would take over what has moved since.
    if (Math.abs(anchor.measureShift(list) ?? 0) > MIN_SHIFT) keepScrollPosition(list);
    const start = list.offset - rowsOffset.current;
    const end = start + list.length;
    const needed = rangeBetween(range, keys, sizes, start, end);
    const areRowsVisible = end > 0;
    if (areRowsVisible && (needed.first < range.first || needed.end > range.end)) {
      const extended = extendRange(range, needed, keys, sizes);
      pendingRange.current = extended;
      if (canFlush) flushSync(() => renderRange(extended));
      else renderRange(extended);
      return;
    }
    const child = inverted ? range.end - 1 - needed.first : needed.first - range.first;
    const firstVisible = rows.current.children[child];
    if (firstVisible && canAnchor())
      anchor.anchorToRow(list, { element: firstVisible, ...list.measure(firstVisible) });

    const around = ((windowSize - 1) / 2) * list.length;
    const target = rangeBetween(range, keys, sizes, start - around, end + around);
    const next = growTowards(range, target, keys, sizes, isForward.current);
    if (isSameRange(next, range) || (pendingRange.current && isSameRange(next, pendingRange.current))) return;
    pendingRange.current = next;
    startTransition(() => renderRange(next));
  }

  function reportEnd(list: ListMetrics, isScrolling: boolean): void {
    if (!onEndReached || !ends.shouldReportEnd(list, keys, onEndReachedThreshold ?? 2, isScrolling)) return;
    onEndReached({ distanceFromEnd: list.distanceFromEnd });
  }

  function updateViewableRows(list: ListMetrics): void {
    if (viewability.length === 0 || !list.length) return;
    viewabilityCheckedAt.current = Date.now();
    let distance = rowsOffset.current + range.lead - list.offset;
    const placed = data.slice(range.first, range.end).map((item, number) => {
      const index = range.first + number;
      const key = keys[index] ?? '';
      const row = { item, index, key, distance, size: sizes.of(key) };
      distance += row.size;
      return row;
    });
    for (const { viewable, viewabilityConfig, onViewableItemsChanged } of viewability)
      viewable.update(placed, list.length, viewabilityConfig, (changes) =>
        startTransition(() => onViewableItemsChanged?.(changes)),
      );
  }

  /** Measures the rows and corrects the scroll position if content before the anchor has changed its size. */
  function keepScrollPosition(list: ListMetrics): void {
    if (!list.length || !rows.current) return;
    // Measures all rows, so that sizes and scroll position belong to the same moment: a row may grow after
    // rendering, for instance when a long text gets its "Read more".
    for (const row of rows.current.children)
      sizes.set((row as HTMLElement).dataset.row ?? '', list.measure(row).size);
    if (!isAnimating.current) {
      const tolerance = inverted ? START_TOLERANCE.thread : START_TOLERANCE.feed;
      const isNearStart = isAtStart.current || lastOffset.current < tolerance;
      // A jump far away, for instance to a focused button, leaves the anchor's row in the list but not rendered.
      const hasAnchor = anchor.row !== undefined && keys.includes(anchor.row);
      const shift = anchor.measureShift(list) ?? (hasAnchor ? 0 : undefined);
      const offset = isNearStart || shift === undefined ? 0 : list.offset + shift;
      if (Math.abs(offset - list.offset) > MIN_SHIFT) {
        list.scrollTo(offset);
        anchor.acceptShift(shift ?? 0);
      }
    }
    rowsOffset.current = list.measure(rows.current).distance + list.offset;
  }

  /** Scrolls the row to its distance from the beginning of the viewport at the last visit. */
  function restorePosition(list: ListMetrics, row: Element, distance: number): void {
    list.scrollTo(list.offset + list.measure(row).distance - distance);
    lastOffset.current = list.offset;
    isAtStart.current = false;
    anchor.anchorToRow(list, { element: row, distance, size: 0 });
  }

  const handleScrollEnd = useEffectEvent(() => {
    const list = metrics();
    if (!list.length || !rows.current) return;
    // Rows that arrived meanwhile have moved the beginning away from where an animated scroll was going.
    isAnimating.current = false;
    // A row may have grown without the ResizeObserver having fired yet.
    keepScrollPosition(list);
    if (canAnchor()) anchor.anchorToContent(list, rows.current);
    updateViewableRows(list);
  });
  function waitForScrollEnd(): void {
    clearTimeout(scrollEndTimer.current);
    scrollEndTimer.current = setTimeout(() => handleScrollEnd(), SCROLL_END_MS);
  }

  /** Continues with the next row if that of the anchor was removed or has moved. */
  function updateAnchor(before: readonly string[]): void {
    const kept = rowToKeep(before, keys, anchor.row);
    const row = findRow(rows.current, kept);
    if (!row || !anchor.row || kept === anchor.row || !before.includes(anchor.row)) return;
    const startOf = (key = '') => sizes.sumOf(before.slice(0, before.indexOf(key)));
    anchor.continueWith(row, startOf(kept) - startOf(anchor.row));
  }

  const lastRendered = useRef(rendered);
  const handleRendered = useEffectEvent(() => {
    const before = lastRendered.current;
    lastRendered.current = rendered;
    const isFirst = before === rendered;
    if (before.keys !== keys) updateAnchor(before.keys);
    // Rows added below the viewport move nothing, so they can be measured later.
    if (!inverted && !isFirst && before.keys === keys && before.range.first <= range.first) return;
    const list = metrics();
    if (!list.length) return;
    const savedRow = isFirst && savedPosition && findRow(rows.current, savedPosition.row);
    if (savedRow) restorePosition(list, savedRow, savedPosition.distance);
    keepScrollPosition(list);
    renderMissingRows(list, false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each render of other rows
  useLayoutEffect(() => handleRendered(), [rendered]);
  const continueRendering = useEffectEvent(() => {
    pendingRange.current = undefined;
    const list = metrics();
    renderMissingRows(list, false);
    reportEnd(list, false);
    waitForScrollEnd();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each render of other rows
  useEffect(() => continueRendering(), [rendered, Boolean(onEndReached)]);

  const handleScroll = useEffectEvent(() => {
    const list = metrics();
    if (!list.length) return;
    const { offset } = list;
    isForward.current = offset >= lastOffset.current;
    lastOffset.current = offset;
    if (offset < 1) isAnimating.current = false;
    // Screen readers and the browser's search scroll without a touch event.
    else if (!inverted && !isAnimating.current && offset > START_TOLERANCE.feed) isAtStart.current = false;
    renderMissingRows(list, true);
    reportEnd(list, true);
    if (Date.now() - viewabilityCheckedAt.current > SCROLL_END_MS) updateViewableRows(list);
    waitForScrollEnd();
    onScroll?.(scrollEvent(list, horizontal));
  });
  const handleTouch = useEffectEvent(() => {
    isTouched.current = true;
    isAtStart.current = false;
    isAnimating.current = false;
  });
  const savePosition = useEffectEvent(() => {
    const start = lastOffset.current - rowsOffset.current;
    const { first, lead } = rangeBetween(range, keys, sizes, start, start);
    const row = keys[first];
    if (name && row !== undefined && lastOffset.current > 0)
      savedPositions.set(name, { row, distance: lead - start, sizes });
  });
  useLayoutEffect(() => {
    if (!name) return;
    savedPositions.delete(name);
    return () => savePosition();
  }, [name]);
  useLayoutEffect(() => {
    const element = scroller.current as unknown as HTMLElement;
    const scroll = () => handleScroll();
    const touch = () => handleTouch();
    element.addEventListener('scroll', scroll, { passive: true });
    for (const type of TOUCH_EVENTS) element.addEventListener(type, touch, { passive: true });
    return () => {
      for (const { viewable } of viewability) viewable.stop();
      clearTimeout(scrollEndTimer.current);
      element.removeEventListener('scroll', scroll);
      for (const type of TOUCH_EVENTS) element.removeEventListener(type, touch);
    };
  }, [viewability]);

  const handleResize = useEffectEvent(() => {
    const list = metrics();
    if (!list.length) return;
    keepScrollPosition(list);
    renderMissingRows(list, true);
    waitForScrollEnd();
  });
  const [observer] = useState(() => new ResizeObserver(() => handleResize()));
  useLayoutEffect(() => {
    const element = scroller.current as unknown as HTMLElement;
    observer.observe(element);
    return () => observer.disconnect();
  }, [observer]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another header may consist of other elements
  useLayoutEffect(() => {
    const siblings = [...(rows.current?.parentElement?.children ?? [])].filter(
      (element) => element !== rows.current,
    );
    for (const element of siblings) observer.observe(element);
    return () => {
      for (const element of siblings) observer.unobserve(element);
    };
  }, [observer, ListHeaderComponent]);

  useImperativeHandle(ref, () => ({
    stayAtStart() {
      isAtStart.current = true;
    },
    scrollToOffset({ offset, animated }) {
      const list = metrics();
      const near = offset + MAX_ANIMATED_SCREENS * list.length;
      if (list.offset > near || !animated) {
        flushSync(() => renderRange(rangeBetween(range, keys, sizes, offset, near + list.length)));
        list.scrollTo(animated ? near : offset);
      }
      isAtStart.current = offset === 0;
      isAnimating.current = Boolean(animated) && list.offset !== offset;
      if (animated) list.scrollTo(offset, 'smooth');
    },
    scrollToIndex({ index, animated, viewPosition = 0 }) {
      const list = metrics();
      const start = sizes.sumOf(keys.slice(0, index));
      flushSync(() =>
        renderRange(rangeBetween(range, keys, sizes, start - list.length, start + list.length)),
      );
      const row = findRow(rows.current, keys[index]);
      if (!row) return;
      const { distance, size } = list.measure(row);
      isAtStart.current = false;
      list.scrollTo(
        list.offset + distance - (list.length - size) * viewPosition,
        animated ? 'smooth' : 'instant',
      );
    },
  }));

  const renderedRows = data.slice(range.first, range.end).map((item, number) => {
    const index = range.first + number;
    const key = keys[index] ?? '';
    return (
      <ListRow key={key} name={key} item={item} index={index} renderItem={renderItem} observer={observer} />
    );
  });
  const trail = sizes.sumOf(keys.slice(range.end));
  const before = horizontal ? 'paddingLeft' : inverted ? 'paddingBottom' : 'paddingTop';
  const after = horizontal ? 'paddingRight' : inverted ? 'paddingTop' : 'paddingBottom';
  const view = (
    <View
      ref={scroller}
      style={[
        styles.scroller,
        horizontal ? styles.horizontal : styles.vertical,
        !scrollEnabled && styles.locked,
        style,
      ]}
    >
      <View style={[horizontal && styles.row, inverted && styles.reverse, contentContainerStyle]}>
        {renderPart(ListHeaderComponent)}
        {data.length === 0 && renderPart(ListEmptyComponent)}
        <div
          ref={rows}
          style={{
            // In a flexible column, the browser would measure all rows again for each new one.
            display: horizontal ? 'flex' : 'block',
            flexShrink: 0,
            [before]: range.lead,
            [after]: trail,
          }}
        >
          {inverted ? [...renderedRows].reverse() : renderedRows}
        </div>
        {renderPart(ListFooterComponent)}
      </View>
    </View>
  );
  return refreshControl ? cloneElement(refreshControl, { inverted } as object, view) : view;
}

interface SavedPosition {
  /** The key of the first visible row, and its distance from the beginning of the viewport. */
  readonly row: string;
  readonly distance: number;
  readonly sizes: RowSizes;
}
/** Scroll positions of closed lists, by their names. */
const savedPositions = new Map<string, SavedPosition>();

const findRow = (rows: Element | null, key: string | undefined) =>
  rows?.querySelector(`[data-row="${CSS.escape(key ?? '')}"]`);

/** Events that show that the rider is using the list. */
const TOUCH_EVENTS = ['pointerdown', 'touchstart', 'wheel', 'keydown', 'focusin'] as const;

const isSameRange = (a: RenderedRange, b: RenderedRange) => a.first === b.first && a.end === b.end;

const renderPart = (Part: VirtualListProps<unknown>['ListHeaderComponent']): ReactElement | null =>
  !Part || isValidElement(Part)
    ? ((Part as ReactElement) ?? null)
    : createElement(Part as React.ComponentType);

const scrollEvent = (
  { offset, length, contentLength }: ListMetrics,
  isHorizontal: boolean | null | undefined,
) => {
  const [x, y] = isHorizontal ? [offset, 0] : [0, offset];
  const size = (longSide: number) =>
    isHorizontal ? { width: longSide, height: 0 } : { width: 0, height: longSide };
  return {
    nativeEvent: {
      contentOffset: { x, y },
      contentSize: size(contentLength),
      layoutMeasurement: size(length),
    },
  } as NativeSyntheticEvent<NativeScrollEvent>;
};

const web = (style: object) => style;
const styles = StyleSheet.create({
  scroller: web({
    flexGrow: 1,
    flexShrink: 1,
    // Turns the browser's own scroll anchoring off, which would interfere.
    overflowAnchor: 'none',
    scrollbarWidth: 'none',
    // Its own compositing layer, so that scrolling repaints nothing.
    transform: 'translateZ(0)',
  }),
  vertical: web({ flexDirection: 'column', overflowX: 'hidden', overflowY: 'auto' }),
  horizontal: web({ flexDirection: 'row', overflowX: 'auto', overflowY: 'hidden' }),
  locked: web({ overflowX: 'hidden', overflowY: 'hidden', touchAction: 'none' }),
  row: { flexDirection: 'row' },
  // Keeps a short thread at the bottom.
  reverse: { flexGrow: 1, flexDirection: 'column-reverse', justifyContent: 'flex-start' },
});
