import { Children, useEffect, useRef } from 'react';
import {
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { horizontalScroll } from './horizontalScroll';
import { isMotionReduced } from './motion';
import type { PagerProps } from './Pager';

/**
 * Uses a plain `ScrollView`. The package's view for iPhones lets SwiftUI lay out the pages, which moves or cuts off
 * those that reach into the safe area. A tap on the status bar would also no longer scroll the lists in them.
 */
export function Pager({ index, onIndexChange, position, onScroll, isSwipeable, children }: PagerProps) {
  const pages = useRef<ScrollView>(null);
  const width = useRef(0);
  const shownPage = useRef(index);
  /** What scrolls the pages: a finger, a change of `index`, or (undefined) the momentum after a swipe. */
  const scrolledBy = useRef<'finger' | 'index'>(undefined);
  const count = Children.count(children);

  useEffect(() => {
    if (shownPage.current === index) return;
    // Animating to a distant page would render all pages between.
    const isAdjacent = Math.abs(shownPage.current - index) === 1;
    shownPage.current = index;
    scrolledBy.current = 'index';
    pages.current?.scrollTo({ x: index * width.current, animated: isAdjacent && !isMotionReduced() });
    // The focused field is no longer visible.
    Keyboard.dismiss();
  }, [index]);

  function handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (!width.current) return;
    const newPosition = nativeEvent.contentOffset.x / width.current;
    position.setValue(newPosition);
    onScroll(newPosition);
    const page = Math.round(newPosition);
    // The new page is reported as soon as the finger has lifted and more than half of it is visible.
    if (scrolledBy.current || page === shownPage.current) return;
    shownPage.current = page;
    onIndexChange(page);
  }

  function handleScrollEnd(event: NativeSyntheticEvent<NativeScrollEvent>) {
    scrolledBy.current = undefined;
    handleScroll(event);
  }

  return (
    <ScrollView
      ref={pages}
      {...horizontalScroll}
      pagingEnabled
      bounces={false}
      scrollEnabled={isSwipeable}
      keyboardDismissMode="on-drag"
      // The pages' own lists decide whether a tap closes the keyboard.
      keyboardShouldPersistTaps="always"
      scrollEventThrottle={16}
      onScrollBeginDrag={() => {
        scrolledBy.current = 'finger';
      }}
      onScroll={handleScroll}
      onScrollEndDrag={handleScrollEnd}
      onMomentumScrollEnd={handleScrollEnd}
      onLayout={({ nativeEvent: { layout } }) => {
        width.current = layout.width;
        pages.current?.scrollTo({ x: shownPage.current * layout.width, animated: false });
      }}
      contentContainerStyle={{ width: `${100 * count}%` }}
    >
      {Children.map(children, (page) => (
        <View style={styles.page}>{page}</View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
