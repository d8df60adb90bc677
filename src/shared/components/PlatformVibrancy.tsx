import { type BlurTint, BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';

interface PlatformVibrancyProps {
  blurType?: BlurTint;
  /** How far the picture behind is spread, in points. */
  blurAmount: number;
}

/** Blurs what its parent has behind it. */
export const PlatformVibrancy = ({ blurType = 'light', blurAmount }: PlatformVibrancyProps) => (
  <BlurView tint={blurType} intensity={5 * blurAmount} style={StyleSheet.absoluteFill} />
);
