import { Children, type ReactNode, useEffect, useRef } from 'react';
import { type Animated, Keyboard, View } from 'react-native';
import PagerView from 'react-native-pager-view';
import { isMotionReduced } from './motion';

export interface PagerProps {
  /** Which page stands in front. */
  index: number;
  /** Called when another page has come to rest in front. */
  onIndexChange: (index: number) => void;
  /** Follows the pages: 1.5 is half-way between the second one and the third. */
  position: Animated.Value;
  /** Called with `position` whenever that changes. */
  onMove: (position: number) => void;
  /** Whether a finger moves the pages. */
  isSwipeable: boolean;
  /** The pages. */
  children: ReactNode;
}

/** Pages side by side, which a finger pulls past. What scrolls sideways in a page keeps the fingers that touch it. */
export function Pager({ index, onIndexChange, position, onMove, isSwipeable, children }: PagerProps) {
  const pager = useRef<PagerView>(null);
  const shown = useRef(index);

  useEffect(() => {
    if (shown.current === index) return;
    // On the way to a page further off, those between them would have to be drawn.
    const isNextDoor = Math.abs(shown.current - index) === 1;
    shown.current = index;
    if (isNextDoor && !isMotionReduced()) pager.current?.setPage(index);
    else pager.current?.setPageWithoutAnimation(index);
    // The field that has it is no longer in sight.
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
        const place = nativeEvent.position + nativeEvent.offset;
        position.setValue(place);
        onMove(place);
      }}
      onPageSelected={({ nativeEvent }) => {
        shown.current = nativeEvent.position;
        onIndexChange(nativeEvent.position);
      }}
    >
      {Children.map(children, (page) => (
        <View collapsable={false}>{page}</View>
      ))}
    </PagerView>
  );
}
