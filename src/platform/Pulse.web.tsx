import { StyleSheet, View, type ViewStyle } from 'react-native';
import { isMotionReduced } from './motion';
import type { PulseProps } from './Pulse';

/** Uses a CSS animation: React Native's would run JavaScript for every frame while the page is open. */
export function Pulse({ isOn = false, style, children }: PulseProps) {
  return <View style={[style, isOn && !isMotionReduced() && styles.pulse]}>{children}</View>;
}

const scale = (factor: number) => ({ transform: `scale(${factor})` });

// React Native's types lack these styles: only React Native for Web supports them.
const pulse = {
  // A ball that falls from 1.2 to 1.1.
  animationKeyframes: {
    '0%': { ...scale(1.2), animationTimingFunction: 'ease-in' },
    '36%': { ...scale(1.1), animationTimingFunction: 'ease-out' },
    '54%': { ...scale(1.125), animationTimingFunction: 'ease-in' },
    '73%': { ...scale(1.1), animationTimingFunction: 'ease-out' },
    '82%': { ...scale(1.106), animationTimingFunction: 'ease-in' },
    '91%': scale(1.1),
    '100%': scale(1.1),
  },
  animationDuration: '2s',
  animationIterationCount: 'infinite',
} as ViewStyle;
const styles = StyleSheet.create({ pulse });
