import { Animated, type ViewProps } from 'react-native';

export interface InterpolatedViewProps extends ViewProps {
  /** The animated value, such as a list's scroll offset. */
  value: Animated.Value;
  /** The view changes while the value goes from 0 to this limit, and stays as it is beyond. */
  limit: number;
  /** How far the view moves right and down for each unit of the value, in points. */
  x?: number;
  y?: number;
  /** The view's opacity at a value. */
  opacity?: (value: number) => number;
}

/** A view that moves or fades with an animated value, without rendering again. */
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
  const interpolate = (inputRange: number[], at: (value: number) => number) =>
    value.interpolate({ inputRange, outputRange: inputRange.map(at), extrapolate: 'clamp' });
  const move = (pointsPerUnit: number) => interpolate([0, end], (distance) => pointsPerUnit * distance);
  return (
    <Animated.View
      {...view}
      style={[
        style,
        { transform: [{ translateX: move(x) }, { translateY: move(y) }] },
        opacity && {
          opacity: interpolate(
            steps.map((step) => step * end),
            opacity,
          ),
        },
      ]}
    />
  );
}

/** The native driver interpolates linearly between these steps, which approximate the curve of `opacity`. */
const steps = Array.from({ length: 21 }, (_, step) => step / 20);
