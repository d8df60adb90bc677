import {
  cloneElement,
  createContext,
  type ReactNode,
  type Ref,
  use,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { Pager } from '@/platform/Pager';
import { Layer } from './Layer';
import { StyledTabBar, type Tab, type TabBarProps } from './StyledTabBar';

interface SwipingTabsProps<Key extends string> {
  tabs: readonly Tab<Key>[];
  /** The index of the open tab. */
  index: number;
  onIndexChange: (index: number) => void;
  /**
   * Renders a tab's page. Pages are mounted when they are first seen and then stay mounted, with their scroll position
   * and inputs.
   */
  renderPage: (key: Key) => ReactNode;
  /** False if only the tab bar changes the tab. */
  isSwipeable?: boolean;
  renderTabBar?: (bar: TabBarProps) => ReactNode;
  /**
   * Shown above the tab bar. It scrolls away with the page's list until only the tab bar is left, so lists in the pages
   * have to be a `TabScrollView` or a `TabFlatList`. It receives no touches: they scroll the list behind it.
   */
  header?: ReactNode;
}

/** Pages that the rider switches by swiping or with the tab bar. */
export function SwipingTabs<Key extends string>({
  tabs,
  index,
  onIndexChange,
  renderPage,
  isSwipeable = true,
  renderTabBar = renderStyledTabBar,
  header,
}: SwipingTabsProps<Key>) {
  const [position] = useState(() => new Animated.Value(index));
  const [seen, setSeen] = useState<readonly number[]>([index]);
  const [lists] = useState(() => new Map<Key, TabList>());
  const [height, setHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);

  const listOf = (key: Key) => {
    const list = lists.get(key) ?? new TabList();
    lists.set(key, list);
    return list;
  };
  const shown = tabs[index] && listOf(tabs[index].key);

  const see = (pages: readonly number[]) => {
    if (pages.some((page) => !seen.includes(page))) setSeen([...new Set([...seen, ...pages])]);
  };
  if (!seen.includes(index)) see([index]);

  /** Scrolls the other lists to the header's current position, so that it doesn't jump when the tab changes. */
  function alignLists() {
    if (!header || !shown) return;
    for (const list of lists.values()) if (list !== shown) list.follow(shown, headerHeight);
  }

  function open(next: number) {
    if (next === index) return;
    alignLists();
    onIndexChange(next);
  }

  const bar = renderTabBar({ tabs, index, onChoose: open, position });
  const pages = (
    <Pager
      index={index}
      onIndexChange={open}
      position={position}
      onScroll={(place) => {
        if (Number.isInteger(place)) return;
        alignLists();
        see([Math.floor(place), Math.ceil(place)].filter((page) => tabs[page]));
      }}
      isSwipeable={isSwipeable}
    >
      {tabs.map(({ key }, page) => (
        <Layer key={key} isInFront={page === index}>
          <ListContext value={listOf(key)}>{seen.includes(page) && renderPage(key)}</ListContext>
        </Layer>
      ))}
    </Pager>
  );
  if (!header)
    return (
      <View style={styles.view}>
        {bar}
        {pages}
      </View>
    );

  return (
    <View style={styles.view} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <InterpolatedView value={shown?.offset ?? position} limit={headerHeight} y={-1} style={styles.head}>
        <View pointerEvents="none" onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
          {header}
        </View>
        <View onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>{bar}</View>
      </InterpolatedView>
      <SpaceContext value={{ headerHeight, barHeight, height }}>
        {/* Hidden until the header is measured: the pages would appear below it and then jump. */}
        <View collapsable={false} style={[styles.view, (!headerHeight || !barHeight) && { opacity: 0 }]}>
          {pages}
        </View>
      </SpaceContext>
    </View>
  );
}

const renderStyledTabBar = (bar: TabBarProps) => <StyledTabBar {...bar} />;

/** The scroll position of one tab's list. */
class TabList {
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
  connect(scroll: (distance: number) => void): void {
    this.scroll = scroll;
    if (this.distance > 0) scroll(this.distance);
  }

  /**
   * Moves this list to where the shown one has left the header. Once the header is gone, it may stay scrolled further
   * down.
   */
  follow(shown: TabList, headerHeight: number): void {
    const distance = shown.distance < headerHeight ? shown.distance : Math.max(this.distance, headerHeight);
    if (distance === this.distance) return;
    this.distance = distance;
    this.offset.setValue(distance);
    this.scroll?.(distance);
  }
}

/** The list of the surrounding page. */
const ListContext = createContext<TabList | undefined>(undefined);

interface Space {
  headerHeight: number;
  barHeight: number;
  /** The height of the whole view. */
  height: number;
}
const SpaceContext = createContext<Space | undefined>(undefined);

interface TabScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A `ScrollView` in a page of `SwipingTabs`. */
export function TabScrollView({ ref, contentContainerStyle, refreshControl, ...view }: TabScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollView);
  const { space, scrolling } = useTabList((y) => scroller.current?.scrollTo({ y, animated: false }));
  return (
    <Animated.ScrollView
      {...view}
      {...scrolling}
      ref={scroller}
      refreshControl={belowHeader(refreshControl, space)}
      contentContainerStyle={[space, contentContainerStyle]}
    />
  );
}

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
  const scroller = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => scroller.current as FlatList<Item>);
  const { space, headerHeight, scrolling } = useTabList((offset) =>
    scroller.current?.scrollToOffset({ offset, animated: false }),
  );
  return (
    <AnimatedFlatList
      {...list}
      {...scrolling}
      ref={scroller}
      refreshControl={belowHeader(refreshControl, space)}
      contentContainerStyle={[
        space,
        contentContainerStyle,
        // What stands for an empty list is centred in the visible part.
        !list.data?.length && { paddingBottom: headerHeight },
      ]}
    />
  );
}

function useTabList(scroll: (distance: number) => void) {
  const list = use(ListContext);
  const around = use(SpaceContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `scroll` always does the same
  useLayoutEffect(() => list?.connect(scroll), [list]);
  const space = around && {
    paddingTop: around.headerHeight + around.barHeight,
    // High enough for the header to scroll away when the list is short.
    minHeight: around.height + around.headerHeight,
  };
  const scrolling = { onScroll: list?.onScroll, scrollEventThrottle: 16 };
  return { space, headerHeight: around?.headerHeight, scrolling };
}

const belowHeader = (refreshControl: ScrollViewProps['refreshControl'], space?: { paddingTop: number }) =>
  refreshControl && cloneElement(refreshControl, { progressViewOffset: space?.paddingTop });

const styles = StyleSheet.create({
  view: { flex: 1 },
  head: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
});
