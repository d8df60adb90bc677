import { StyleSheet, View, type ViewProps } from 'react-native';
import { type Edge, useSafeAreaInsets } from 'react-native-safe-area-context';

interface SafeAreaViewProps extends ViewProps {
  /** All four by default. */
  edges?: readonly Edge[];
}

/**
 * Keeps its content clear of the notch and the system's bars, in addition to the style's `padding`. Phones lay out the
 * package's own view without that space at first, so that each page would jump when it opens.
 */
export function SafeAreaView({ edges = all, style, ...view }: SafeAreaViewProps) {
  const insets = useSafeAreaInsets();
  const padding = Number(StyleSheet.flatten(style)?.padding ?? 0);
  const space = Object.fromEntries(edges.map((edge) => [sides[edge], padding + insets[edge]]));
  return <View {...view} style={[style, space]} />;
}

const sides = {
  top: 'paddingTop',
  right: 'paddingRight',
  bottom: 'paddingBottom',
  left: 'paddingLeft',
} as const;
const all = Object.keys(sides) as readonly Edge[];
