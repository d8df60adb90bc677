import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

export interface HorizontalDragProps {
  /** The finger's distance from its start in points, negative to the left. */
  onDrag: (distance: number) => void;
  /** Called when the finger lifts, with its speed in points per second. */
  onRelease: (distance: number, speed: number) => void;
  /** Ignores drags to the right: on iPhones they go back to the last screen. */
  isLeftOnly?: boolean;
  children: ReactNode;
}

/** Reports horizontal drags. Vertical ones scroll the list around it. */
export function HorizontalDrag({ onDrag, onRelease, isLeftOnly, children }: HorizontalDragProps) {
  const drag = Gesture.Pan()
    .runOnJS(true)
    .failOffsetY([-10, 10])
    .onUpdate(({ translationX }) => onDrag(translationX))
    .onEnd(({ translationX, velocityX }) => onRelease(translationX, velocityX));
  if (isLeftOnly) drag.activeOffsetX(-10).failOffsetX(10);
  else drag.activeOffsetX([-10, 10]);
  return (
    <GestureDetector gesture={drag}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
}
