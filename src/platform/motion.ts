import { AccessibilityInfo, Animated, Easing, type EasingFunction, Platform } from 'react-native';

let isReduced = false;
const remember = (setting: boolean) => {
  isReduced = setting;
};
// A phone that can't tell keeps the motion.
AccessibilityInfo.isReduceMotionEnabled().then(remember, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', remember);

/** Whether the rider asked the system for less motion: then nothing moves by itself. */
export const isMotionReduced = (): boolean => isReduced;

/** Takes an animated value somewhere in `duration` milliseconds, or at once for riders who asked for less motion. */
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
    // On phones the script may be busy: the system moves what is on the screen.
    useNativeDriver: Platform.OS !== 'web',
  }).start();
}
