import { useWindowDimensions } from 'react-native';

export { Text, TextInput } from 'react-native';

/** How much larger than drawn the rider wants texts: 1.3 stands for 130 %. Not above `limit`, as `maxFontSizeMultiplier`. */
export function useTextScale(limit = Infinity): number {
  return Math.min(useWindowDimensions().fontScale, limit);
}
