import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { isMotionReduced } from './motion';

export interface EntranceProps extends ViewProps {
  /**
   * The starting position, relative to the final one: points to the right and down, and a rotation in
   * degrees.
   */
  x?: number;
  y?: number;
  rotation?: number;
  /** Whether it also fades in. */
  fadesIn?: boolean;
  /** In milliseconds. */
  delay?: number;
}

/** Animates its children into place once, with a spring. Runs on the native driver. */
export function Entrance({ x = 0, y = 0, rotation = 0, fadesIn, delay = 0, style, ...view }: EntranceProps) {
  /** The part of the movement that remains: from 1 at the starting position to 0 in place. */
  const [remaining] = useState(() => new Animated.Value(isMotionReduced() ? 0 : 1));
  useEffect(() => {
    Animated.spring(remaining, {
      toValue: 0,
      delay,
      stiffness: 320,
      damping: 22,
      useNativeDriver: true,
    }).start();
  }, [remaining, delay]);

  const rotate = remaining.interpolate({ inputRange: [0, 1], outputRange: ['0deg', `${rotation}deg`] });
  const transform = [
    { translateX: Animated.multiply(remaining, x) },
    { translateY: Animated.multiply(remaining, y) },
    { rotate },
  ];
  return <Animated.View {...view} style={[style, { transform }, fadesIn && { opacity: fade(remaining) }]} />;
}

const fade = (remaining: Animated.Value) =>
  remaining.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
