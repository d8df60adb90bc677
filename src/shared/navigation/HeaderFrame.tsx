import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text, useTextScale } from '@/platform/texts';
import { headerStyles } from '@/shared/theme/headerStyles';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface HeaderFrameProps {
  /** A text, or a drawing in its place. */
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  /** The way back, and what else stands beside the title. */
  left?: ReactNode;
  right?: ReactNode;
}

/** Below the phone's own bar. */
export const HEADER_HEIGHT = spacing(7);
/** What the title leaves free on either side: room for an icon. */
const SIDE = spacing(7);
/** How wide a capital letter of the title's typeface is, for its size. */
const LETTER_WIDTH = 0.7;

/** The row at the head of every page, below the phone's own bar: the back arrow is always at the same place. */
export function HeaderFrame({ title, titleStyle, left, right }: HeaderFrameProps) {
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { headerTitleStyle } = headerStyles(useTheme());
  const scale = useTextScale(BAR_TEXT_LIMIT);
  const inset = Math.max(insets.left, insets.right);
  return (
    <View style={[styles.row, { marginHorizontal: inset }]}>
      <View style={styles.title}>
        {typeof title === 'string' && title ? (
          <Text
            role="heading"
            numberOfLines={2}
            // Its size is made for the bar.
            allowFontScaling={false}
            style={[
              styles.text,
              headerTitleStyle,
              titleStyle,
              { fontSize: fittingSize(title, width - 2 * (SIDE + inset), scale) },
            ]}
          >
            {title}
          </Text>
        ) : (
          title || null
        )}
      </View>
      <View style={styles.side}>{left}</View>
      <View style={styles.side}>{right}</View>
    </View>
  );
}

/** Long titles get smaller, and those that would get too small take two lines. */
function fittingSize(title: string, width: number, scale: number): number {
  return Math.max(16 * scale, Math.min(24 * scale, width / (title.length * LETTER_WIDTH)));
}

const styles = StyleSheet.create({
  row: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: SIDE,
    right: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The typeface leaves more room below its capitals than above.
  text: { textAlign: 'center', paddingTop: 3 },
  side: { flexDirection: 'row', alignItems: 'center' },
});
