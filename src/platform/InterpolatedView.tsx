import { Animated, type ViewProps } from 'react-native';

export interface InterpolatedViewProps extends ViewProps {
  /** What it follows, such as how far a list is scrolled. */
  value: Animated.Value;
  /** The value from which on it stays as it is. It changes between 0 and this one. */
  limit: number;
  /** How far it moves to the right and down for each unit of the value, in points. */
  x?: number;
  y?: number;
  /** How visible it is at a value. */
  opacity?: (value: number) => number;
}

/** Moves with a value, or fades with it, and draws nothing anew for it. */
export function InterpolatedView({
  value,
  limit,
  x = 0,
  y = 0,
  opacity,
  style,
  ...view
}: InterpolatedViewProps) {
  const end = Math.max(1, limit);
  const follow = (inputRange: number[], at: (value: number) => number) =>
    value.interpolate({ inputRange, outputRange: inputRange.map(at), extrapolate: 'clamp' });
  const move = (step: number) => follow([0, end], (way) => step * way);
  return (
    <Animated.View
      {...view}
      style={[
        style,
        { transform: [{ translateX: move(x) }, { translateY: move(y) }] },
        opacity && {
          opacity: follow(
            steps.map((step) => step * end),
            opacity,
          ),
        },
      ]}
    />
  );
}

/** The system that moves it knows straight lines only: a curve is made of some. */
const steps = Array.from({ length: 21 }, (_, step) => step / 20);
