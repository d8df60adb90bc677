import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { animate } from './motion';

/** Fades its children in once. */
export function FadeIn({ style, ...view }: ViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => animate(opacity, 1, 250), [opacity]);
  return <Animated.View {...view} style={[style, { opacity }]} />;
}
