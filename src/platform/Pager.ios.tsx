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
 * Uses a plain `ScrollView`. The package's view for iPhones lets SwiftUI lay out the pages, which moves or cuts off those
 * that reach into the safe area. A tap on the status bar would also no longer scroll the lists in them.
 */
export function Pager({ index, onIndexChange, position, onMove, isSwipeable, children }: PagerProps) {
  const pages = useRef<ScrollView>(null);
  const width = useRef(0);
  const shown = useRef(index);
  /** What scrolls the pages: a finger, a change of `index`, or (undefined) the momentum after a swipe. */
  const mover = useRef<'finger' | 'index'>(undefined);
  const count = Children.count(children);

  useEffect(() => {
    if (shown.current === index) return;
    // Animating to a distant page would render all pages between.
    const isNextDoor = Math.abs(shown.current - index) === 1;
    shown.current = index;
    mover.current = 'index';
    pages.current?.scrollTo({ x: index * width.current, animated: isNextDoor && !isMotionReduced() });
    // The focused field is no longer visible.
    Keyboard.dismiss();
  }, [index]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (!width.current) return;
    const place = nativeEvent.contentOffset.x / width.current;
    position.setValue(place);
    onMove(place);
    const page = Math.round(place);
    // The new page is reported as soon as the finger has lifted and more than half of it is visible.
    if (mover.current || page === shown.current) return;
    shown.current = page;
    onIndexChange(page);
  }

  function letGo(event: NativeSyntheticEvent<NativeScrollEvent>) {
    mover.current = undefined;
    follow(event);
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
        mover.current = 'finger';
      }}
      onScroll={follow}
      onScrollEndDrag={letGo}
      onMomentumScrollEnd={letGo}
      onLayout={({ nativeEvent: { layout } }) => {
        width.current = layout.width;
        pages.current?.scrollTo({ x: shown.current * layout.width, animated: false });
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
