import { useWindowDimensions } from 'react-native';

export { Text, TextInput } from 'react-native';

/** The rider's text size: 1.3 stands for 130 %. `limit` caps it, like `maxFontSizeMultiplier`. */
export function useTextScale(limit = Infinity): number {
  return Math.min(useWindowDimensions().fontScale, limit);
}
