import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { clamp } from '@/platform/clamp';
import { Text, useTextScale } from '@/platform/texts';
import { headerStyles } from '@/shared/theme/headerStyles';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface HeaderFrameProps {
  /** A text, or a component such as a logo. */
  title?: ReactNode;
  /** The back button, and other content to the left of the title. */
  left?: ReactNode;
  right?: ReactNode;
}

/** Without the status bar. */
export const NAVIGATION_HEADER_HEIGHT = spacing(7);
/** The space on either side of the title, enough for an icon. */
const SIDE = spacing(7);
/** The width of a capital letter in the title's typeface, relative to its font size. */
const LETTER_WIDTH = 0.7;

/** The header of every page, below the status bar. The back arrow is always at the same position. */
export function HeaderFrame({ title, left, right }: HeaderFrameProps) {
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
            // The font size is calculated for the header.
            allowFontScaling={false}
            style={[
              styles.text,
              headerTitleStyle,
              { fontSize: fitFontSize(title, width - 2 * (SIDE + inset), scale) },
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

/**
 * Shrinks long titles. Those that would get too small wrap onto two lines, for which the longest word has to fit into
 * one, as long as it stays readable.
 */
function fitFontSize(title: string, width: number, scale: number): number {
  const fit = (text: string) => width / (text.length * LETTER_WIDTH);
  const longestWordFit = Math.min(...title.split(/[\s-]+/).map(fit));
  return clamp(longestWordFit, 12, clamp(fit(title), 16 * scale, 24 * scale));
}

const styles = StyleSheet.create({
  row: {
    height: NAVIGATION_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: SIDE,
    right: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Centres the text vertically: the typeface has more space below its capitals than above.
  text: { textAlign: 'center', paddingTop: 3 },
  side: { flexDirection: 'row', alignItems: 'center' },
});
