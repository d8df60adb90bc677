import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

export interface HorizontalDragProps {
  /** How far the finger is from where it began, in points: to the left it is negative. */
  onDrag: (distance: number) => void;
  /** At the end, with the finger's speed in points per second. */
  onRelease: (distance: number, speed: number) => void;
  children: ReactNode;
}

/** Follows a finger that moves sideways. One that moves up or down scrolls the list around it. */
export function HorizontalDrag({ onDrag, onRelease, children }: HorizontalDragProps) {
  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onUpdate(({ translationX }) => onDrag(translationX))
    .onEnd(({ translationX, velocityX }) => onRelease(translationX, velocityX));
  return (
    <GestureDetector gesture={drag}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
}
