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
  turn?: number;
  /** Whether it also fades in. */
  fades?: boolean;
  /** In milliseconds. */
  delay?: number;
}

/** Animates its children into place once, with a spring. Runs on the native driver. */
export function Entrance({ x = 0, y = 0, turn = 0, fades, delay = 0, style, ...view }: EntranceProps) {
  const [way] = useState(() => new Animated.Value(isMotionReduced() ? 0 : 1));
  useEffect(() => {
    Animated.spring(way, { toValue: 0, delay, stiffness: 320, damping: 22, useNativeDriver: true }).start();
  }, [way, delay]);

  const rotate = way.interpolate({ inputRange: [0, 1], outputRange: ['0deg', `${turn}deg`] });
  const transform = [
    { translateX: Animated.multiply(way, x) },
    { translateY: Animated.multiply(way, y) },
    { rotate },
  ];
  return <Animated.View {...view} style={[style, { transform }, fades && { opacity: fade(way) }]} />;
}

const fade = (way: Animated.Value) => way.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
