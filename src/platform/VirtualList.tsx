import { createContext, type Ref, useContext, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type CellRendererProps,
  type FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  View,
} from 'react-native';
import { horizontalScroll } from './horizontalScroll';

export interface VirtualListHandle {
  /**
   * Keeps the list at its beginning, also when rows are added there, until the rider touches the list. Lists
   * start in this state.
   */
  stayAtStart: () => void;
  /** In points from the list's beginning. */
  scrollToOffset: (to: { offset: number; animated?: boolean | null }) => void;
  /** `viewPosition` 0 scrolls the row to the start of the viewport, 0.5 to its centre. */
  scrollToIndex: (to: { index: number; animated?: boolean; viewPosition?: number }) => void;
}

export interface VirtualListProps<Item>
  extends Pick<
    FlatListProps<Item>,
    | 'inverted'
    | 'horizontal'
    | 'ListHeaderComponent'
    | 'ListEmptyComponent'
    | 'ListFooterComponent'
    | 'onEndReached'
    | 'onEndReachedThreshold'
    | 'initialNumToRender'
    | 'windowSize'
    | 'viewabilityConfigCallbackPairs'
    | 'onScrollToIndexFailed'
    | 'keyboardShouldPersistTaps'
    | 'refreshControl'
    | 'scrollEnabled'
    | 'bounces'
    | 'onScroll'
    | 'style'
    | 'contentContainerStyle'
  > {
  data: readonly Item[];
  keyExtractor: (item: Item, index: number) => string;
  /** Rows render again only when their item or this function changes. */
  renderItem: (row: { item: Item; index: number }) => React.ReactElement | null;
  /** Browsers restore the scroll position under this name when the list is opened again. Phones don't. */
  name?: string;
  ref?: Ref<VirtualListHandle>;
}

/** Scrolls the list around a component by this many points. Only on phones. */
export const ListScrollContext = createContext((_distance: number): void => {});

// The type of `Animated.FlatList` loses the item type.
const AnimatedFlatList = Animated.FlatList as unknown as typeof FlatList;

/**
 * An animated scroll starts at most this many screens from its target, or it would pass rows that aren't
 * rendered.
 */
const MAX_ANIMATED_SCREENS = 2;
/** The list counts as being at its beginning up to this offset, in points. */
const START_TOLERANCE = 10;

/**
 * A virtualized list: only rows near the viewport are rendered. Visible rows stay in place when rows before
 * them are added or change.
 */
export function VirtualList<Item>({ ref, name: _, ...list }: VirtualListProps<Item>) {
  const scroller = useRef<FlatList<Item>>(null);
  const position = useRef({ offset: 0, length: 0 });
  const [isAtStart, setIsAtStart] = useState(true);

  useImperativeHandle(ref, () => ({
    stayAtStart: () => setIsAtStart(true),
    scrollToOffset({ offset, animated }) {
      if (offset === 0) setIsAtStart(true);
      const near = offset + MAX_ANIMATED_SCREENS * position.current.length;
      if (animated && position.current.offset > near)
        scroller.current?.scrollToOffset({ offset: near, animated: false });
      scroller.current?.scrollToOffset({ offset, animated });
    },
    scrollToIndex: (to) => scroller.current?.scrollToIndex(to),
  }));

  const savePosition = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    position.current = list.horizontal
      ? { offset: contentOffset.x, length: layoutMeasurement.width }
      : { offset: contentOffset.y, length: layoutMeasurement.height };
  };
  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    savePosition(event);
    list.onScroll?.(event);
  };
  const outerScrollBy = useContext(ListScrollContext);
  const scrollBy = (distance: number) =>
    scroller.current?.scrollToOffset({ offset: position.current.offset + distance, animated: false });
  return (
    <ListScrollContext value={list.horizontal ? outerScrollBy : scrollBy}>
      <AnimatedFlatList
        showsVerticalScrollIndicator={false}
        {...(list.horizontal && horizontalScroll)}
        scrollEventThrottle={16}
        windowSize={7}
        {...list}
        ref={scroller}
        CellRendererComponent={Cell}
        // An animated event of the native driver is an object. With it, the position is only saved after each gesture.
        onScroll={typeof list.onScroll === 'object' ? list.onScroll : handleScroll}
        onScrollEndDrag={savePosition}
        onMomentumScrollEnd={savePosition}
        onTouchStart={() => setIsAtStart(false)}
        maintainVisibleContentPosition={
          isAtStart
            ? undefined
            : // A list at its beginning shows new rows.
              { minIndexForVisible: 0, autoscrollToTopThreshold: START_TOLERANCE }
        }
      />
    </ListScrollContext>
  );
}

/**
 * The container of a row. React Native would create it only while `maintainVisibleContentPosition` is set: at the first
 * touch, phones would remove all rows from the window and insert them again.
 */
const Cell = ({ cellKey: _key, index: _index, item: _item, ...cell }: CellRendererProps<unknown>) => (
  <View {...cell} collapsable={false} />
);
