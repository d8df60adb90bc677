import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { createScrollOrDrag } from './scrollOrDrag';

export interface SheetDragProps {
  /** Lies above the content and doesn't scroll with it. */
  handle: ReactNode;
  /** Whether the content scrolls. It returns to its top when it no longer does. */
  isScrollable: boolean;
  /** The finger's distance from its start in points, negative upwards. */
  onDrag: (distance: number) => void;
  /** Called when the finger lifts, with its speed in points per second. */
  onRelease: (distance: number, speed: number) => void;
  children: ReactNode;
}

/**
 * Reports vertical drags of a sheet, by its handle or its content. Content that scrolls only drags the sheet down from
 * its top.
 */
export function SheetDrag({ handle, isScrollable, onDrag, onRelease, children }: SheetDragProps) {
  const scroller = useRef<ScrollView>(null);
  const [finger] = useState(createScrollOrDrag);
  const [scrolling] = useState(() => Gesture.Native());

  useEffect(() => {
    if (!isScrollable) scroller.current?.scrollTo({ y: 0, animated: false });
  }, [isScrollable]);

  const createPan = () => Gesture.Pan().runOnJS(true).activeOffsetY([-10, 10]);

  const handlePan = createPan()
    .onUpdate(({ translationY }) => onDrag(translationY))
    .onEnd(({ translationY, velocityY }) => onRelease(translationY, velocityY));

  const contentPan = createPan()
    .simultaneousWithExternalGesture(scrolling)
    .onStart(({ translationY }) => finger.start(translationY))
    .onUpdate(({ translationY }) => {
      const distance = finger.move(translationY, isScrollable);
      if (distance) onDrag(distance);
    })
    .onEnd(({ velocityY }) => {
      if (finger.distance()) onRelease(finger.distance(), velocityY);
    });

  return (
    <>
      <GestureDetector gesture={handlePan}>
        <View collapsable={false}>{handle}</View>
      </GestureDetector>
      <GestureDetector gesture={contentPan}>
        <View collapsable={false} style={styles.content}>
          <GestureDetector gesture={scrolling}>
            <ScrollView
              ref={scroller}
              scrollEnabled={isScrollable}
              showsVerticalScrollIndicator={false}
              // Otherwise the content would move away from the sheet's edge when it is pulled down.
              bounces={false}
              overScrollMode="never"
              scrollEventThrottle={16}
              onScroll={({ nativeEvent }) => finger.setScrolled(nativeEvent.contentOffset.y)}
            >
              {children}
            </ScrollView>
          </GestureDetector>
        </View>
      </GestureDetector>
    </>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
