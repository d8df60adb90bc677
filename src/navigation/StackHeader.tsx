import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text, useTextScale } from '@/platform/texts';
import { Optional } from '@/shared/components/Optional';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme';

const HEIGHT = spacing(7);
/** What the title leaves free on either side: room for an icon. */
const SIDE = spacing(7);
/** How wide a capital letter of the title's typeface is, for its size. */
const LETTER_WIDTH = 0.7;

/**
 * The header of every stack. It is drawn here and not by the phone, whose own headers know no capitals and no letter
 * spacing.
 */
export function StackHeader({ options, back }: NativeStackHeaderProps) {
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { title = '', headerTitle = title, headerLeft, headerRight } = options;
  const inset = Math.max(insets.left, insets.right);
  const scale = useTextScale(BAR_TEXT_LIMIT);

  return (
    <View style={[{ paddingTop: insets.top, paddingHorizontal: inset }, options.headerStyle]}>
      <View style={styles.row}>
        <View style={styles.title}>
          {typeof headerTitle === 'function' && headerTitle({ children: title })}
          {typeof headerTitle === 'string' && headerTitle !== '' && (
            <Text
              role="heading"
              numberOfLines={2}
              // Its size is made for the bar.
              allowFontScaling={false}
              style={[
                styles.text,
                options.headerTitleStyle,
                { fontSize: fittingSize(headerTitle, width - 2 * (SIDE + inset), scale) },
              ]}
            >
              {headerTitle}
            </Text>
          )}
        </View>
        <View style={styles.side}>
          <Optional>{headerLeft?.({ canGoBack: back !== undefined })}</Optional>
        </View>
        <View style={styles.side}>
          <Optional>{headerRight?.({ canGoBack: back !== undefined })}</Optional>
        </View>
      </View>
    </View>
  );
}

/** Long titles get smaller, and those that would get too small take two lines. */
function fittingSize(title: string, width: number, scale: number): number {
  return Math.max(16 * scale, Math.min(24 * scale, width / (title.length * LETTER_WIDTH)));
}

const styles = StyleSheet.create({
  row: { height: HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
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
