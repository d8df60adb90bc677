import { Children, type ReactNode, useEffect, useRef } from 'react';
import { type Animated, Keyboard, View } from 'react-native';
import PagerView from 'react-native-pager-view';
import { isMotionReduced } from './motion';

export interface PagerProps {
  /** The current page. */
  index: number;
  /** Called when another page has become the current one. */
  onIndexChange: (index: number) => void;
  /** Follows the scroll position in pages: 1.5 is half-way between the second and the third page. */
  position: Animated.Value;
  /** Called with `position` whenever that changes. */
  onScroll: (position: number) => void;
  /** Whether the rider can swipe between pages. */
  isSwipeable: boolean;
  /** The pages. */
  children: ReactNode;
}

/** Pages side by side, with swiping between them. Horizontal scrolling inside a page has precedence. */
export function Pager({ index, onIndexChange, position, onScroll, isSwipeable, children }: PagerProps) {
  const pager = useRef<PagerView>(null);
  const shownPage = useRef(index);

  useEffect(() => {
    if (shownPage.current === index) return;
    // Animating to a distant page would render all pages between.
    const isAdjacent = Math.abs(shownPage.current - index) === 1;
    shownPage.current = index;
    if (isAdjacent && !isMotionReduced()) pager.current?.setPage(index);
    else pager.current?.setPageWithoutAnimation(index);
    // The focused field is no longer visible.
    Keyboard.dismiss();
  }, [index]);

  return (
    <PagerView
      ref={pager}
      initialPage={index}
      scrollEnabled={isSwipeable}
      keyboardDismissMode="on-drag"
      style={{ flex: 1 }}
      onPageScroll={({ nativeEvent }) => {
        const newPosition = nativeEvent.position + nativeEvent.offset;
        position.setValue(newPosition);
        onScroll(newPosition);
      }}
      onPageSelected={({ nativeEvent }) => {
        shownPage.current = nativeEvent.position;
        onIndexChange(nativeEvent.position);
      }}
    >
      {Children.map(children, (page) => (
        <View collapsable={false}>{page}</View>
      ))}
    </PagerView>
  );
}
