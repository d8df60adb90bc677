import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { Pager } from '@/platform/Pager';
import { Layer } from './Layer';
import { StyledTabBar, type Tab, type TabBarProps } from './StyledTabBar';
import { DimensionsContext, ListContext, TabList } from './tabLists';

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
   * Shown above the tab bar. It scrolls away with the page's list until only the tab bar is left. For that, each list
   * in the pages has to be a `TabScrollView` or a `TabFlatList`. Touches on the header scroll the list behind it.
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

  const bar = renderTabBar({ tabs, index, onSelect: open, position });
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

const styles = StyleSheet.create({
  view: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
});
