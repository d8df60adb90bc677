import {
  cloneElement,
  createElement,
  isValidElement,
  memo,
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
import { ListMetrics } from './listMetrics';
import {
  extendRange,
  growTowards,
  type RenderedRange,
  RowSizes,
  rangeAfterChange,
  rangeBetween,
} from './renderedRange';
import { ScrollAnchor } from './scrollAnchor';
import type { VirtualListProps } from './VirtualList';
import { ViewableRows } from './viewableRows';

export type { VirtualListHandle, VirtualListProps } from './VirtualList';

/**
 * An animated scroll starts at most this many screens from its target, or it would pass rows that aren't
 * rendered.
 */
const SHORT_WAY = 2;
/** If the next page failed to load, scrolling requests it again after this many milliseconds. */
const ASK_AGAIN = 1_000;
/** After this many milliseconds without movement, scrolling has stopped. */
const REST = 120;
/**
 * Up to this offset, in points, a list counts as being at its beginning and shows new rows. A thread has more
 * tolerance, since messages may arrive while a thumb moves.
 */
const NEAR = { feed: 1, thread: 10 };

interface Drawn<Item> {
  readonly data: readonly Item[];
  readonly keys: readonly string[];
  readonly range: RenderedRange;
}

/**
 * React Native for Web's FlatList has no scroll anchoring, and inverts a list by flipping it, which also
 * flips the mouse wheel. This one avoids both, and renders only a few rows at a time.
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
  onStartReached,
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
  const box = useRef<View>(null);
  const rows = useRef<HTMLDivElement>(null);
  const [left] = useState(() => (name ? leftPlaces.get(name) : undefined));
  const [sizes] = useState(() => left?.sizes ?? new RowSizes());
  const [anchor] = useState(() => new ScrollAnchor());
  const [views] = useState(() =>
    (viewabilityConfigCallbackPairs ?? []).map((pair) => ({ ...pair, seen: new ViewableRows<Item>() })),
  );
  const [drawn, setDrawn] = useState<Drawn<Item>>(() => {
    const keys = data.map(keyExtractor);
    const first = Math.max(0, left ? keys.indexOf(left.row) : 0);
    // With a header, no rows are rendered at first since it may fill the screen. If it doesn't, the first
    // rows are added before the first paint.
    const count = ListHeaderComponent && !left ? 0 : initialNumToRender;
    const end = Math.min(data.length, first + count);
    return { data, keys, range: { first, end, lead: sizes.sumOf(keys.slice(0, first)) } };
  });
  const { keys, range } = drawn;
  if (drawn.data !== data) {
    const next = data.map(keyExtractor);
    setDrawn({ data, keys: next, range: rangeAfterChange(range, keys, next, sizes, anchor.row) });
  }

  /** While true, the list stays at its beginning even when rows are added there. */
  const isAtStart = useRef(true);
  const isTouched = useRef(false);
  const isGliding = useRef(false);
  /** The range that is being rendered in a transition. */
  const next = useRef<RenderedRange>(undefined);
  /** The key of the first row, while the list is at its beginning. */
  const first = useRef<string>(undefined);
  const asked = useRef<{ last?: string; at: number }>(undefined);
  const lastOffset = useRef(0);
  const isForward = useRef(true);
  /** The offset of the first row, after the padding and the header. */
  const origin = useRef(0);
  const lastLook = useRef(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  const metrics = () => new ListMetrics(box.current as unknown as HTMLElement, { horizontal, inverted });
  // Sets the data together with its range. During a transition React may restart from an older state, and an
  // update of the range alone would be lost.
  const draw = (range: RenderedRange) => setDrawn({ data, keys, range });

  /** Renders missing rows in the viewport at once, and those around it step by step. */
  function extend(list: ListMetrics, canDrawNow: boolean): void {
    if (!list.length || !rows.current || keys.length === 0) return;
    const from = list.offset - origin.current;
    const needed = rangeBetween(range, keys, sizes, from, from + list.length);
    const areSeen = from + list.length > 0;
    if (areSeen && (needed.first < range.first || needed.end > range.end)) {
      const now = extendRange(range, needed, keys, sizes);
      next.current = now;
      if (canDrawNow) flushSync(() => draw(now));
      else draw(now);
      return;
    }
    const number = inverted ? range.end - 1 - needed.first : needed.first - range.first;
    const row = rows.current.children[number];
    if (row) anchor.anchorToRow(list, row, needed.lead - from);

    const around = ((windowSize - 1) / 2) * list.length;
    const target = rangeBetween(range, keys, sizes, from - around, from + list.length + around);
    const step = growTowards(range, target, keys, sizes, isForward.current);
    if (isSame(step, range) || (next.current && isSame(step, next.current))) return;
    next.current = step;
    startTransition(() => draw(step));
  }

  function askForMore(list: ListMetrics, isScrolling: boolean): void {
    if (!onEndReached || !list.length || keys.length === 0) return;
    const distanceFromEnd = list.contentLength - list.offset - list.length;
    if (distanceFromEnd > (onEndReachedThreshold ?? 2) * list.length) return;
    const last = keys.at(-1);
    if (asked.current?.last === last && !(isScrolling && Date.now() - (asked.current?.at ?? 0) > ASK_AGAIN))
      return;
    asked.current = { last, at: Date.now() };
    onEndReached({ distanceFromEnd });
  }

  function look(list: ListMetrics): void {
    if (views.length === 0 || !list.length) return;
    lastLook.current = Date.now();
    let distance = origin.current + range.lead - list.offset;
    const placed = data.slice(range.first, range.end).map((item, number) => {
      const index = range.first + number;
      const key = keys[index] ?? '';
      const row = { item, index, key, distance, size: sizes.of(key) };
      distance += row.size;
      return row;
    });
    for (const { seen, viewabilityConfig, onViewableItemsChanged } of views)
      seen.update(placed, list.length, viewabilityConfig, (rows) =>
        startTransition(() => onViewableItemsChanged?.(rows)),
      );
  }

  /** Measures the rows and corrects the scroll position if content before the anchor has changed its size. */
  function hold(list: ListMetrics): void {
    if (!list.length || !rows.current) return;
    // Measures all rows, so that sizes and scroll position belong to the same moment: a row may grow after
    // rendering, for instance when a long text gets its "Read more".
    for (const row of rows.current.children)
      sizes.set((row as HTMLElement).dataset.row ?? '', list.measure(row).size);
    if (!isGliding.current) {
      const isNearStart = isAtStart.current || lastOffset.current < (inverted ? NEAR.thread : NEAR.feed);
      const shift = anchor.measureShift(list);
      const offset = isNearStart || shift === undefined ? 0 : list.offset + shift;
      if (Math.abs(offset - list.offset) > 0.5) list.scrollTo(offset);
    }
    findOrigin(list);
  }

  const findOrigin = (list: ListMetrics) => {
    if (rows.current) origin.current = list.measure(rows.current).distance + list.offset;
  };

  /** Restores the scroll position of the last visit. */
  function goBack(list: ListMetrics, row: Element, way: number): void {
    list.scrollTo(list.offset + list.measure(row).distance - way);
    lastOffset.current = list.offset;
    isAtStart.current = false;
    anchor.anchorToRow(list, row, way);
  }

  function tellStart(list: ListMetrics): void {
    if (!onStartReached || !list.length) return;
    const key = list.offset > 1 ? undefined : keys[0];
    if (first.current === key) return;
    first.current = key;
    if (key === undefined) return;
    onStartReached({ distanceFromStart: list.offset });
  }

  const onRest = useEffectEvent(() => {
    const list = metrics();
    if (!list.length || !rows.current) return;
    // A row may have grown without the ResizeObserver having fired yet.
    hold(list);
    // Not before the first touch: the rows of a restored list may still be loading.
    if (isTouched.current) anchor.anchorToContent(list, rows.current);
    look(list);
  });
  function waitForRest(): void {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => onRest(), REST);
  }

  /** The state of the last render. */
  const shown = useRef(drawn);
  const afterDrawing = useEffectEvent(() => {
    const before = shown.current;
    shown.current = drawn;
    // Rows added below the viewport move nothing, so they can be measured later.
    if (!inverted && before !== drawn && before.keys === keys && before.range.first <= range.first) return;
    const list = metrics();
    if (!list.length) return;
    const row = before === drawn && left && findRow(rows.current, left.row);
    if (row) goBack(list, row, left.way);
    hold(list);
    extend(list, false);
    tellStart(list);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each render of other rows
  useLayoutEffect(() => afterDrawing(), [drawn]);
  const goOn = useEffectEvent(() => {
    next.current = undefined;
    const list = metrics();
    extend(list, false);
    askForMore(list, false);
    waitForRest();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each render of other rows
  useEffect(() => goOn(), [drawn, Boolean(onEndReached)]);

  const onMove = useEffectEvent(() => {
    const list = metrics();
    if (!list.length) return;
    const { offset } = list;
    isForward.current = offset >= lastOffset.current;
    lastOffset.current = offset;
    if (offset < 1) isGliding.current = false;
    // Screen readers and the browser's search scroll without a touch event.
    else if (!inverted && !isGliding.current && offset > NEAR.feed) isAtStart.current = false;
    extend(list, true);
    askForMore(list, true);
    tellStart(list);
    if (Date.now() - lastLook.current > REST) look(list);
    waitForRest();
    onScroll?.(scrollEvent(list, horizontal));
  });
  const onTouch = useEffectEvent(() => {
    isTouched.current = true;
    isAtStart.current = false;
    isGliding.current = false;
  });
  const leave = useEffectEvent(() => {
    const from = lastOffset.current - origin.current;
    const { first: row, lead } = rangeBetween(range, keys, sizes, from, from);
    const key = keys[row];
    if (name && key !== undefined && lastOffset.current > 0)
      leftPlaces.set(name, { row: key, way: lead - from, sizes });
  });
  useLayoutEffect(() => {
    if (!name) return;
    leftPlaces.delete(name);
    return () => leave();
  }, [name]);
  useLayoutEffect(() => {
    const element = box.current as unknown as HTMLElement;
    const scroll = () => onMove();
    const touch = () => onTouch();
    element.addEventListener('scroll', scroll, { passive: true });
    for (const type of TOUCHES) element.addEventListener(type, touch, { passive: true });
    return () => {
      for (const { seen } of views) seen.stop();
      clearTimeout(rest.current);
      element.removeEventListener('scroll', scroll);
      for (const type of TOUCHES) element.removeEventListener(type, touch);
    };
  }, [views]);

  const onResize = useEffectEvent(() => {
    const list = metrics();
    if (!list.length) return;
    hold(list);
    extend(list, true);
    waitForRest();
  });
  const [observer] = useState(() => new ResizeObserver(() => onResize()));
  useLayoutEffect(() => {
    const element = box.current as unknown as HTMLElement;
    observer.observe(element);
    return () => observer.disconnect();
  }, [observer]);

  useImperativeHandle(ref, () => ({
    stayAtStart() {
      isAtStart.current = true;
    },
    scrollToOffset({ offset, animated }) {
      const list = metrics();
      const near = offset + SHORT_WAY * list.length;
      if (list.offset > near || !animated) {
        flushSync(() => draw(rangeBetween(range, keys, sizes, offset, near + list.length)));
        list.scrollTo(animated ? near : offset);
      }
      isAtStart.current = offset === 0;
      isGliding.current = Boolean(animated) && list.offset !== offset;
      if (animated) list.scrollTo(offset, 'smooth');
    },
    scrollToIndex({ index, animated, viewPosition = 0 }) {
      const list = metrics();
      const start = sizes.sumOf(keys.slice(0, index));
      flushSync(() => draw(rangeBetween(range, keys, sizes, start - list.length, start + list.length)));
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

  const cells = data.slice(range.first, range.end).map((item, number) => {
    const index = range.first + number;
    const key = keys[index] ?? '';
    return (
      <Cell key={key} name={key} item={item} index={index} renderItem={renderItem} observer={observer} />
    );
  });
  const trail = sizes.sumOf(keys.slice(range.end));
  const before = horizontal ? 'paddingLeft' : inverted ? 'paddingBottom' : 'paddingTop';
  const after = horizontal ? 'paddingRight' : inverted ? 'paddingTop' : 'paddingBottom';
  const view = (
    <View
      ref={box}
      style={[
        styles.box,
        horizontal ? styles.sideways : styles.downwards,
        !scrollEnabled && styles.still,
        style,
      ]}
    >
      <View style={[horizontal && styles.row, inverted && styles.reverse, contentContainerStyle]}>
        {draws(ListHeaderComponent)}
        {data.length === 0 && draws(ListEmptyComponent)}
        <div
          ref={rows}
          style={{
            display: 'flex',
            flexShrink: 0,
            flexDirection: horizontal ? 'row' : 'column',
            [before]: range.lead,
            [after]: trail,
          }}
        >
          {inverted ? [...cells].reverse() : cells}
        </div>
        {draws(ListFooterComponent)}
      </View>
    </View>
  );
  return refreshControl ? cloneElement(refreshControl, { inverted } as object, view) : view;
}

/** Scroll positions of closed lists, by their names. */
const leftPlaces = new Map<string, { row: string; way: number; sizes: RowSizes }>();

const findRow = (rows: Element | null, key: string | undefined) =>
  rows?.querySelector(`[data-row="${CSS.escape(key ?? '')}"]`);

/** Events that show that the rider is using the list. */
const TOUCHES = ['pointerdown', 'touchstart', 'wheel', 'keydown'] as const;

const isSame = (a: RenderedRange, b: RenderedRange) => a.first === b.first && a.end === b.end;

const draws = (Part: VirtualListProps<unknown>['ListHeaderComponent']): ReactElement | null =>
  !Part || isValidElement(Part)
    ? ((Part as ReactElement) ?? null)
    : createElement(Part as React.ComponentType);

interface CellProps<Item> {
  name: string;
  item: Item;
  index: number;
  renderItem: VirtualListProps<Item>['renderItem'];
  observer: ResizeObserver;
}

const Cell = memo(function Cell({ name, item, index, renderItem, observer }: CellProps<unknown>) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const { current } = element;
    if (!current) return;
    observer.observe(current);
    return () => observer.unobserve(current);
  }, [observer]);
  return (
    <div ref={element} data-row={name} style={cellStyle}>
      {renderItem({ item, index })}
    </div>
  );
}) as <Item>(cell: CellProps<Item>) => ReactElement;

const cellStyle = { display: 'flex', flexDirection: 'column', flexShrink: 0 } as const;

const scrollEvent = (
  { offset, length, contentLength }: ListMetrics,
  isSideways: boolean | null | undefined,
) => {
  const [x, y] = isSideways ? [offset, 0] : [0, offset];
  const size = (long: number) => (isSideways ? { width: long, height: 0 } : { width: 0, height: long });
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
  box: web({
    flexGrow: 1,
    flexShrink: 1,
    // Turns the browser's own scroll anchoring off, which would interfere.
    overflowAnchor: 'none',
    scrollbarWidth: 'none',
    // Its own compositing layer, so that scrolling repaints nothing.
    transform: 'translateZ(0)',
  }),
  downwards: web({ flexDirection: 'column', overflowX: 'hidden', overflowY: 'auto' }),
  sideways: web({ flexDirection: 'row', overflowX: 'auto', overflowY: 'hidden' }),
  still: web({ overflowX: 'hidden', overflowY: 'hidden', touchAction: 'none' }),
  row: { flexDirection: 'row' },
  // Keeps a short thread at the bottom.
  reverse: { flexDirection: 'column-reverse', justifyContent: 'flex-start' },
});
