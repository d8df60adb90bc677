import { Children, type ReactNode, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { horizontalScroll } from './horizontalScroll';
import { snapping } from './snapping';

export interface SlidesProps {
  /** The current slide. A change scrolls to it. */
  index: number;
  /** Called when the rider has scrolled to another slide. */
  onIndexChange: (index: number) => void;
  /**
   * The width of slides that are narrower than the window. They are centred, with their neighbours visible
   * beside them.
   */
  slideWidth?: number;
  children: ReactNode;
}

/** A carousel of slides that fill the available width, unless `slideWidth` is given. */
export function Slides({ index, onIndexChange, slideWidth, children }: SlidesProps) {
  const window = useWindowDimensions();
  const list = useRef<ScrollView>(null);
  /** The width of a slide. */
  const width = useRef(slideWidth ?? 0);
  const shownSlide = useRef(index);
  /** During an animation to a new `index`, the slides in between aren't reported. */
  const isAnimating = useRef(false);
  const count = Children.count(children);

  useEffect(() => {
    if (shownSlide.current === index) return;
    shownSlide.current = index;
    isAnimating.current = true;
    list.current?.scrollTo({ x: index * width.current, animated: true });
  }, [index]);

  function reportSlide({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (!width.current) return;
    const next = Math.round(nativeEvent.contentOffset.x / width.current);
    if (next === shownSlide.current) isAnimating.current = false;
    if (next === shownSlide.current || isAnimating.current || next < 0 || next >= count) return;
    shownSlide.current = next;
    onIndexChange(next);
  }

  return (
    <ScrollView
      ref={list}
      {...horizontalScroll}
      // Otherwise, in a form, the first tap on a slide's button would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      {...(slideWidth
        ? {
            ...snapping(slideWidth),
            contentContainerStyle: { paddingHorizontal: (window.width - slideWidth) / 2 },
          }
        : { pagingEnabled: true, contentContainerStyle: { width: `${100 * count}%` } })}
      scrollEventThrottle={200}
      onScrollBeginDrag={() => {
        isAnimating.current = false;
      }}
      onScroll={reportSlide}
      onMomentumScrollEnd={reportSlide}
      onLayout={({ nativeEvent: { layout } }) => {
        width.current = slideWidth ?? layout.width;
        if (shownSlide.current)
          list.current?.scrollTo({ x: shownSlide.current * width.current, animated: false });
      }}
    >
      {Children.map(children, (slide) => (
        <View style={[styles.slide, { width: slideWidth ?? `${100 / count}%` }]}>{slide}</View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ slide: { alignItems: 'center' } });
