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
   * Shown above the tab bar. It scrolls away with the page's list until only the tab bar is left. For that, each list in
   * the pages has to be a `TabScrollView` or a `TabFlatList`. Touches on the header scroll the list behind it.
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
  const [mountedPages, setMountedPages] = useState<readonly number[]>([index]);
  const [lists] = useState(() => new Map<Key, TabList>());
  const [height, setHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);

  const listOf = (key: Key) => {
    const list = lists.get(key) ?? new TabList();
    lists.set(key, list);
    return list;
  };
  const openList = tabs[index] && listOf(tabs[index].key);

  const mountPages = (pages: readonly number[]) => {
    if (pages.some((page) => !mountedPages.includes(page)))
      setMountedPages([...new Set([...mountedPages, ...pages])]);
  };
  if (!mountedPages.includes(index)) mountPages([index]);

  /** Scrolls the other lists to the header's current position, so that it doesn't jump when the tab changes. */
  function alignLists() {
    if (!header || !openList) return;
    for (const list of lists.values()) if (list !== openList) list.alignWith(openList, headerHeight);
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
      onScroll={(pagePosition) => {
        if (Number.isInteger(pagePosition)) return;
        alignLists();
        mountPages([Math.floor(pagePosition), Math.ceil(pagePosition)].filter((page) => tabs[page]));
      }}
      isSwipeable={isSwipeable}
    >
      {tabs.map(({ key }, page) => (
        <Layer key={key} isInFront={page === index}>
          <ListContext value={listOf(key)}>{mountedPages.includes(page) && renderPage(key)}</ListContext>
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
      <InterpolatedView
        value={openList?.offset ?? position}
        limit={headerHeight}
        y={-1}
        style={styles.header}
      >
        <View pointerEvents="none" onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
          {header}
        </View>
        <View onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>{bar}</View>
      </InterpolatedView>
      <DimensionsContext value={{ headerHeight, barHeight, height }}>
        {/* Hidden until the header is measured: the pages would appear below it and then jump. */}
        <View collapsable={false} style={[styles.view, (!headerHeight || !barHeight) && { opacity: 0 }]}>
          {pages}
        </View>
      </DimensionsContext>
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
const ListContext = createContext<TabList | undefined>(undefined);

interface Dimensions {
  headerHeight: number;
  barHeight: number;
  /** The height of the whole view. */
  height: number;
}
const DimensionsContext = createContext<Dimensions | undefined>(undefined);

interface TabScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A `ScrollView` in a page of `SwipingTabs`. */
export function TabScrollView({ ref, contentContainerStyle, refreshControl, ...view }: TabScrollViewProps) {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scrollView.current as ScrollView);
  const { contentStyle, scrollProps } = useTabList((y) =>
    scrollView.current?.scrollTo({ y, animated: false }),
  );
  return (
    <Animated.ScrollView
      {...view}
      {...scrollProps}
      ref={scrollView}
      refreshControl={belowHeader(refreshControl, contentStyle)}
      contentContainerStyle={[contentStyle, contentContainerStyle]}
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

function useTabList(scroll: (distance: number) => void) {
  const list = use(ListContext);
  const dimensions = use(DimensionsContext);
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

const belowHeader = (
  refreshControl: ScrollViewProps['refreshControl'],
  contentStyle?: { paddingTop: number },
) => refreshControl && cloneElement(refreshControl, { progressViewOffset: contentStyle?.paddingTop });

const styles = StyleSheet.create({
  view: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
});
