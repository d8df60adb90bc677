import { createContext, type ReactNode, use, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { type Route, type TabBarProps, TabView, type TabViewProps } from 'react-native-tab-view';
import { Layer } from './Layer';
import { StyledTabBar } from './StyledTabBar';

interface CollapsingHeaderTabViewProps<Tab extends Route> extends TabViewProps<Tab> {
  /** What stands above the tab bar. It takes no touches: these scroll the list behind it. */
  renderScrollHeader: () => ReactNode;
}

/**
 * Tabs below a header that leaves with the list that is scrolled, so that at last only the tab bar stays. What scrolls
 * in a tab has to be a `TabScrollView` or a `TabFlatList`.
 */
export function CollapsingHeaderTabView<Tab extends Route>({
  renderScrollHeader,
  renderTabBar = (bar: TabBarProps<Tab>) => <StyledTabBar {...bar} />,
  renderScene,
  onIndexChange,
  onSwipeStart,
  ...view
}: CollapsingHeaderTabViewProps<Tab>) {
  const { index, routes } = view.navigationState;
  const [lists] = useState(() => routes.map(() => new TabList()));
  const [height, setHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);
  const shown = lists[index];

  /** Brings the other lists to where the header is now, so that it doesn't jump when one of them is shown. */
  function alignLists() {
    for (const list of lists) {
      if (shown && list !== shown) list.follow(shown, headerHeight);
    }
  }

  const offset = shown?.offset.interpolate({
    inputRange: [0, Math.max(1, headerHeight)],
    outputRange: [0, -headerHeight],
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.view} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <TabListsContext
        value={{ lists, paddingTop: headerHeight + barHeight, minHeight: height + headerHeight }}
      >
        <TabView
          {...view}
          onSwipeStart={() => {
            alignLists();
            onSwipeStart?.();
          }}
          onIndexChange={(next) => {
            alignLists();
            onIndexChange(next);
          }}
          renderScene={(scene) => (
            <Layer isInFront={scene.route.key === routes[index]?.key}>{renderScene(scene)}</Layer>
          )}
          renderTabBar={(bar) => (
            <Animated.View
              pointerEvents="box-none"
              style={[styles.head, { transform: [{ translateY: offset ?? 0 }] }]}
            >
              <View
                pointerEvents="none"
                onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
              >
                {renderScrollHeader()}
              </View>
              <View onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>
                {renderTabBar(bar)}
              </View>
            </Animated.View>
          )}
        />
      </TabListsContext>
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

const TabListsContext = createContext<{
  lists: readonly TabList[];
  /** What the header and the tab bar cover. */
  paddingTop: number;
  /** Lets the header leave also when the list is short. */
  minHeight: number;
}>({ lists: [], paddingTop: 0, minHeight: 0 });

interface InTab {
  /** Of the tab, in the order of the tab bar. */
  index: number;
}

export function TabScrollView({ index, contentContainerStyle, ...view }: ScrollViewProps & InTab) {
  const ref = useRef<ScrollView>(null);
  const linked = useTabList(index, (y) => ref.current?.scrollTo({ y, animated: false }));
  return (
    <Animated.ScrollView
      {...view}
      {...linked.scrolling}
      ref={ref}
      contentContainerStyle={[linked.space, contentContainerStyle]}
    />
  );
}

// The types of an animated list lose track of what its items are.
const AnimatedFlatList = Animated.FlatList as unknown as typeof FlatList;

export function TabFlatList<Item>({ index, contentContainerStyle, ...list }: FlatListProps<Item> & InTab) {
  const ref = useRef<FlatList<Item>>(null);
  const linked = useTabList(index, (offset) => ref.current?.scrollToOffset({ offset, animated: false }));
  return (
    <AnimatedFlatList
      {...list}
      {...linked.scrolling}
      ref={ref}
      contentContainerStyle={[linked.space, contentContainerStyle]}
    />
  );
}

function useTabList(index: number, scroll: (distance: number) => void) {
  const { lists, ...space } = use(TabListsContext);
  const list = lists[index];
  // biome-ignore lint/correctness/useExhaustiveDependencies: every `scroll` does the same.
  useLayoutEffect(() => list?.connect(scroll), [list]);
  return { space, scrolling: { onScroll: list?.onScroll, scrollEventThrottle: 16 } };
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  head: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
