import {
  cloneElement,
  createContext,
  type Ref,
  useContext,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import {
  Animated,
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollViewProps,
} from 'react-native';

interface TabFlatListProps<Item> extends FlatListProps<Item> {
  ref?: Ref<FlatList<Item>>;
}

// `createAnimatedComponent` loses the item type.
const AnimatedFlatList = Animated.createAnimatedComponent(FlatList) as unknown as typeof FlatList;

/** A `FlatList` in a page of `SwipingTabs`. */
export function TabFlatList<Item>({
  ref,
  contentContainerStyle,
  refreshControl,
  ...list
}: TabFlatListProps<Item>) {
  const scrollView = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => scrollView.current as FlatList<Item>);
  const { contentStyle, headerHeight, scrollProps } = useTabList((offset) =>
    scrollView.current?.scrollToOffset({ offset, animated: false }),
  );
  return (
    <AnimatedFlatList
      {...list}
      {...scrollProps}
      ref={scrollView}
      refreshControl={belowHeader(refreshControl, contentStyle)}
      contentContainerStyle={[
        contentStyle,
        contentContainerStyle,
        // The component for an empty list is centred in the visible part.
        !list.data?.length && { paddingBottom: headerHeight },
      ]}
    />
  );
}

/** Connects a page's list to the header above the tabs. `scroll` scrolls the list to a distance from its top. */
export function useTabList(scroll: (distance: number) => void) {
  const list = useContext(ListContext);
  const dimensions = useContext(DimensionsContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `scroll` always does the same
  useLayoutEffect(() => list?.register(scroll), [list]);
  const contentStyle = dimensions && {
    paddingTop: dimensions.headerHeight + dimensions.barHeight,
    // High enough for the header to scroll away when the list is short.
    minHeight: dimensions.height + dimensions.headerHeight,
  };
  const scrollProps = { onScroll: list?.onScroll, scrollEventThrottle: 16 };
  return { contentStyle, headerHeight: dimensions?.headerHeight, scrollProps };
}

export const belowHeader = (
  refreshControl: ScrollViewProps['refreshControl'],
  contentStyle?: { paddingTop: number },
) => refreshControl && cloneElement(refreshControl, { progressViewOffset: contentStyle?.paddingTop });

/** The scroll position of one tab's list. */
export class TabList {
  readonly offset = new Animated.Value(0);
  private distance = 0;
  private scroll?: (distance: number) => void;

  readonly onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: this.offset } } }], {
    useNativeDriver: Platform.OS !== 'web',
    listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      this.distance = nativeEvent.contentOffset.y;
    },
  });

  /** Registers the mounted list, and restores its position. */
  register(scroll: (distance: number) => void): void {
    this.scroll = scroll;
    if (this.distance > 0) scroll(this.distance);
  }

  /**
   * Scrolls this list so that the header stays where the open list has left it. Once the header has scrolled away, this
   * list may stay scrolled further down.
   */
  alignWith(openList: TabList, headerHeight: number): void {
    const distance =
      openList.distance < headerHeight ? openList.distance : Math.max(this.distance, headerHeight);
    if (distance === this.distance) return;
    this.distance = distance;
    this.offset.setValue(distance);
    this.scroll?.(distance);
  }
}

/** The list of the surrounding page. */
export const ListContext = createContext<TabList | undefined>(undefined);

interface Dimensions {
  headerHeight: number;
  barHeight: number;
  /** The height of the whole view. */
  height: number;
}
export const DimensionsContext = createContext<Dimensions | undefined>(undefined);
