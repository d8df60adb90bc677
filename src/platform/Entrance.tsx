import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { isMotionReduced } from './motion';

export interface EntranceProps extends ViewProps {
  /** Where it comes from: as far to the right or below its place, in points, turned so far, in degrees. */
  x?: number;
  y?: number;
  turn?: number;
  /** Where it comes from it is not to be seen yet. */
  fades?: boolean;
  /** In milliseconds. */
  delay?: number;
}

/** Comes to its place with a little swing, once. The system moves it: the script has nothing to do. */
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
