import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

export interface VirtualListHandle {
  /** Shows whatever comes to the beginning, until the rider touches the list. Each list starts like this. */
  stayAtStart: () => void;
  /** Points from the list's beginning. */
  scrollToOffset: (to: { offset: number; animated?: boolean | null }) => void;
  /** `viewPosition` 0 brings the row to the beginning of what is seen, 0.5 to its middle. */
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
    | 'onStartReached'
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
  /** Rows stay as they are while their item and this function do. */
  renderItem: (row: { item: Item; index: number }) => React.ReactElement | null;
  /** Where the browser form comes back to when the list is opened again: phones begin at the beginning. */
  name?: string;
  ref?: Ref<VirtualListHandle>;
}

// The types of an animated list lose track of what its items are.
const AnimatedFlatList = Animated.FlatList as unknown as typeof FlatList;

/** From further away, the way to the beginning would lead past rows that aren't drawn. */
const SHORT_WAY = 2;
/** In points from the beginning. */
const NEAR = 10;

/**
 * Rows of any height, of which those near the screen are drawn. What comes or changes before the rows that the rider
 * looks at does not move these.
 */
export function VirtualList<Item>({ ref, name: _, ...list }: VirtualListProps<Item>) {
  const scroller = useRef<FlatList<Item>>(null);
  const place = useRef({ offset: 0, length: 0 });
  const [isAtStart, setIsAtStart] = useState(true);

  useImperativeHandle(ref, () => ({
    stayAtStart: () => setIsAtStart(true),
    scrollToOffset({ offset, animated }) {
      if (offset === 0) setIsAtStart(true);
      const near = offset + SHORT_WAY * place.current.length;
      if (animated && place.current.offset > near)
        scroller.current?.scrollToOffset({ offset: near, animated: false });
      scroller.current?.scrollToOffset({ offset, animated });
    },
    scrollToIndex: (to) => scroller.current?.scrollToIndex(to),
  }));

  const remember = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    place.current = list.horizontal
      ? { offset: contentOffset.x, length: layoutMeasurement.width }
      : { offset: contentOffset.y, length: layoutMeasurement.height };
  };
  return (
    <AnimatedFlatList
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onStartReachedThreshold={0}
      windowSize={7}
      {...list}
      ref={scroller}
      onScrollEndDrag={remember}
      onMomentumScrollEnd={remember}
      onTouchStart={() => setIsAtStart(false)}
      maintainVisibleContentPosition={
        isAtStart
          ? undefined
          : // Whoever is at the beginning goes on seeing the beginning.
            { minIndexForVisible: 0, autoscrollToTopThreshold: NEAR }
      }
    />
  );
}
