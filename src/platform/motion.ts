import { AccessibilityInfo, Animated, Easing, type EasingFunction, Platform } from 'react-native';

let isReduced = false;
const setReduced = (setting: boolean) => {
  isReduced = setting;
};
// If the setting can't be read, animations stay on.
AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** Whether the rider has turned on "reduce motion" in the system's settings. */
export const isMotionReduced = (): boolean => isReduced;

/** Animates a value to `toValue` in `duration` milliseconds, or sets it at once with reduced motion. */
export function animate(
  value: Animated.Value,
  toValue: number,
  duration: number,
  easing: EasingFunction = Easing.out(Easing.cubic),
): void {
  Animated.timing(value, {
    toValue,
    duration: isReduced ? 0 : duration,
    easing,
    // The native driver keeps animations smooth while JavaScript is busy.
    useNativeDriver: Platform.OS !== 'web',
  }).start();
}

/**
 * Moves a value to `toValue` with a spring, or sets it at once with reduced motion. `onEnd` is called when it has got
 * there, unless another animation has taken over.
 */
export function spring(
  value: Animated.Value,
  toValue: number,
  physics?: Omit<Animated.SpringAnimationConfig, 'toValue' | 'useNativeDriver'>,
  onEnd?: () => void,
): void {
  if (isReduced) {
    value.setValue(toValue);
    onEnd?.();
    return;
  }
  Animated.spring(value, { ...physics, toValue, useNativeDriver: Platform.OS !== 'web' }).start(
    ({ finished }) => finished && onEnd?.(),
  );
}
