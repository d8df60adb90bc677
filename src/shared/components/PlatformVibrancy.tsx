import { type BlurTint, BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';

interface PlatformVibrancyProps {
  blurType?: BlurTint;
  /** The blur radius, in points. */
  blurAmount: number;
}

/** Blurs what is behind its parent. */
export const PlatformVibrancy = ({ blurType = 'light', blurAmount }: PlatformVibrancyProps) => (
  <BlurView tint={blurType} intensity={5 * blurAmount} style={StyleSheet.absoluteFill} />
);
