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
  /** Of the tab that is open. */
  index: number;
  onIndexChange: (index: number) => void;
  /** Draws a tab's page: when it is first seen, not before. From then on it stays, with what was typed and scrolled. */
  renderPage: (key: Key) => ReactNode;
  /** Off where only the tab bar changes the tab. */
  isSwipeable?: boolean;
  renderTabBar?: (bar: TabBarProps) => ReactNode;
  /**
   * Stands above the tab bar and leaves with the list that is scrolled, so that at last only the tab bar stays. What
   * scrolls in a page then has to be a `TabScrollView` or a `TabFlatList`. It takes no touches: these scroll the list
   * behind it.
   */
  header?: ReactNode;
}

/** Pages that the rider changes with a swipe or with the tabs above them. */
export function SwipingTabs<Key extends string>({
  tabs,
  index,
  onIndexChange,
  renderPage,
  isSwipeable = true,
  renderTabBar = (bar) => <StyledTabBar {...bar} />,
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

  /** Brings the other lists to where the header is now, so that it doesn't jump when one of them is shown. */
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
      onMove={(place) => {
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
      <SpaceContext value={{ paddingTop: headerHeight + barHeight, minHeight: height + headerHeight }}>
        {/* Until it is known where the pages begin, they would lie below the header, and then jump. */}
        <View style={[styles.view, (!headerHeight || !barHeight) && { opacity: 0 }]}>{pages}</View>
      </SpaceContext>
    </View>
  );
}

/** How far the list of a tab is scrolled. */
class TabList {
  readonly offset = new Animated.Value(0);
  private distance = 0;
  private scroll?: (distance: number) => void;

  /** Gives what follows the list's own scrolling. */
  readonly onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: this.offset } } }], {
    useNativeDriver: Platform.OS !== 'web',
    listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      this.distance = nativeEvent.contentOffset.y;
    },
  });

  /** Tells how the list is scrolled, when it is there. */
  connect(scroll: (distance: number) => void): void {
    this.scroll = scroll;
    if (this.distance > 0) scroll(this.distance);
  }

  /** A list that stands further down may stay there while the header is gone. */
  follow(shown: TabList, headerHeight: number): void {
    const distance = shown.distance < headerHeight ? shown.distance : Math.max(this.distance, headerHeight);
    if (distance === this.distance) return;
    this.distance = distance;
    this.offset.setValue(distance);
    this.scroll?.(distance);
  }
}

/** Of the page around. */
const ListContext = createContext<TabList | undefined>(undefined);

interface Space {
  /** What the header and the tab bar cover. */
  paddingTop: number;
  /** Lets the header leave also when the list is short. */
  minHeight: number;
}
const SpaceContext = createContext<Space | undefined>(undefined);

interface TabScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A `ScrollView` in a page of `SwipingTabs`. */
export function TabScrollView({ ref, contentContainerStyle, refreshControl, ...view }: TabScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollView);
  const { space, ...scrolling } = useTabList((y) => scroller.current?.scrollTo({ y, animated: false }));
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

// The types of an animated list lose track of what its items are.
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
  const { space, ...scrolling } = useTabList((offset) =>
    scroller.current?.scrollToOffset({ offset, animated: false }),
  );
  return (
    <AnimatedFlatList
      {...list}
      {...scrolling}
      ref={scroller}
      refreshControl={belowHeader(refreshControl, space)}
      contentContainerStyle={[space, contentContainerStyle]}
    />
  );
}

function useTabList(scroll: (distance: number) => void) {
  const list = use(ListContext);
  const space = use(SpaceContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every `scroll` does the same.
  useLayoutEffect(() => list?.connect(scroll), [list]);
  return { space, onScroll: list?.onScroll, scrollEventThrottle: 16 };
}

const belowHeader = (refreshControl: ScrollViewProps['refreshControl'], space: Space | undefined) =>
  refreshControl && cloneElement(refreshControl, { progressViewOffset: space?.paddingTop });

const styles = StyleSheet.create({
  view: { flex: 1 },
  head: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
});
