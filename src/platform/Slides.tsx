import { Children, type ReactNode, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { snapping } from './snapping';

export interface SlidesProps {
  /** Which one is in front. Another index turns to it. */
  index: number;
  /** The rider has turned to another one. */
  onIndexChange: (index: number) => void;
  /** Of slides that leave room for their neighbours. They stand in the middle, and reach over the whole window. */
  slideWidth?: number;
  children: ReactNode;
}

/** One beside the other, each as wide as the room there is. */
export function Slides({ index, onIndexChange, slideWidth, children }: SlidesProps) {
  const window = useWindowDimensions();
  const list = useRef<ScrollView>(null);
  /** Of a slide. */
  const width = useRef(slideWidth ?? 0);
  const shown = useRef(index);
  /** On the way to a slide that was asked for, those between don't count. */
  const isOnTheWay = useRef(false);
  const count = Children.count(children);

  useEffect(() => {
    if (shown.current === index) return;
    shown.current = index;
    isOnTheWay.current = true;
    list.current?.scrollTo({ x: index * width.current, animated: true });
  }, [index]);

  function settle({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (!width.current) return;
    const next = Math.round(nativeEvent.contentOffset.x / width.current);
    if (next === shown.current) isOnTheWay.current = false;
    if (next === shown.current || isOnTheWay.current || next < 0 || next >= count) return;
    shown.current = next;
    onIndexChange(next);
  }

  return (
    <ScrollView
      ref={list}
      horizontal
      // In a form, the first tap on a slide's button would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      {...(slideWidth
        ? {
            ...snapping(slideWidth),
            contentContainerStyle: { paddingHorizontal: (window.width - slideWidth) / 2 },
          }
        : { pagingEnabled: true, contentContainerStyle: { width: `${100 * count}%` } })}
      scrollEventThrottle={200}
      onScrollBeginDrag={() => {
        isOnTheWay.current = false;
      }}
      onScroll={settle}
      onMomentumScrollEnd={settle}
      onLayout={({ nativeEvent: { layout } }) => {
        width.current = slideWidth ?? layout.width;
        if (shown.current) list.current?.scrollTo({ x: shown.current * width.current, animated: false });
      }}
    >
      {Children.map(children, (slide) => (
        <View style={[styles.slide, { width: slideWidth ?? `${100 / count}%` }]}>{slide}</View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ slide: { alignItems: 'center' } });
