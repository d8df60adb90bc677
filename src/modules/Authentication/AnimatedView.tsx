/*
 * Turns one flag into a slide and a fade: the outer view stays mounted to carry both animations,
 * while its children go only after an exit delay as long as the fade.
 */
import { useEffect, useState } from 'react';
import { Animated, Dimensions, type ViewProps } from 'react-native';
import { animate, spring } from '@/platform/motion';
import { useExitDelay } from '@/shared/hooks/useExitDelay';

const FADE_MS = 250;

/** A panel that slides in from the right and out again. Its children are mounted only while it is visible. */
export function AnimatedView({ isVisible, children, style, ...view }: ViewProps & { isVisible: boolean }) {
  const [distance] = useState(() => Dimensions.get('window').width);
  // Starts off the screen even for a panel that is visible from the beginning, which therefore
  // slides in at full opacity.
  const [offset] = useState(() => new Animated.Value(distance));
  const [opacity] = useState(() => new Animated.Value(isVisible ? 1 : 0));
  const isRendered = useExitDelay(isVisible, FADE_MS);

  useEffect(() => {
    spring(offset, isVisible ? 0 : distance, { bounciness: 0 });
    animate(opacity, isVisible ? 1 : 0, FADE_MS);
  }, [isVisible, distance, offset, opacity]);

  return (
    <Animated.View
      {...view}
      pointerEvents={isVisible ? 'box-none' : 'none'}
      style={[style, { opacity, transform: [{ translateX: offset }] }]}
    >
      {isRendered && children}
    </Animated.View>
  );
}
