import { Animated, type ViewProps } from 'react-native';

export interface FollowingProps extends ViewProps {
  /** What it follows, such as how far a list is scrolled. */
  value: Animated.Value;
  /** The value from which on it stays where it is. It moves between 0 and this one. */
  limit: number;
  /** How far it moves to the right and down for each unit of the value, in points. */
  x?: number;
  y?: number;
}

/** Moves with a value, and draws nothing anew for it. */
export function Following({ value, limit, x = 0, y = 0, style, ...view }: FollowingProps) {
  const move = (step: number) =>
    value.interpolate({
      inputRange: [0, Math.max(1, limit)],
      outputRange: [0, step * Math.max(1, limit)],
      extrapolate: 'clamp',
    });
  return (
    <Animated.View
      {...view}
      style={[style, { transform: [{ translateX: move(x) }, { translateY: move(y) }] }]}
    />
  );
}
