import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/platform/motion';

/** The sheet and what changes with it move together. */
export const MOVE_MS = 250;

/** A value that runs to each new `target`. */
export function useAnimatedValue(target: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(target));
  useEffect(() => animate(value, target, MOVE_MS), [value, target]);
  return value;
}
