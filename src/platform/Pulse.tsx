/*
 * Enlarges its children and lets the scale bounce in an endless loop while `isOn` holds, but
 * leaves them at normal size when motion is reduced.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { isMotionReduced } from './motion';

export interface PulseProps {
  /** Whether the animation runs. */
  isOn?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Makes its children bounce every two seconds. Runs on the native driver. */
export function Pulse({ isOn = false, style, children }: PulseProps) {
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isOn || isMotionReduced()) return;
    // A timing starts from the current value. Without this, the scale would grow from 1 instead of
    // falling from 1.2.
    scale.setValue(1.2);
    const bounce = Animated.timing(scale, {
      toValue: 1.1,
      duration: 2_000,
      easing: Easing.bounce,
      useNativeDriver: true,
    });
    const bouncing = Animated.loop(bounce);
    bouncing.start();
    return () => {
      // Stopping leaves the scale wherever it was in the bounce.
      bouncing.stop();
      scale.setValue(1);
    };
  }, [isOn, scale]);
  return <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>;
}
