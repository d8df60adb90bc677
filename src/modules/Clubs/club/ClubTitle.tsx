import type { Animated } from 'react-native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { I18n } from '@/localization';
import { clamp } from '@/platform/clamp';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { Text } from '@/platform/texts';
import { headerStyles } from '@/shared/theme/headerStyles';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useBannerHeight } from './ClubHeading';

interface ClubTitleProps {
  name: string;
  /** How far the page is scrolled, in points. */
  scrollOffset: Animated.Value;
}

/** Leaves room for two buttons on either side. */
const SIDE_WIDTH = spacing(13);

/** The title in the header: "Club" at first, the club's name once the banner has scrolled off the screen. */
export function ClubTitle({ name, scrollOffset }: ClubTitleProps) {
  const { width } = useWindowDimensions();
  const limit = useBannerHeight();
  const { headerTitleStyle } = headerStyles(useTheme());
  /** Goes from 0 to 1 while the scrolled-off part of the banner grows from `from` to `to`. */
  const progressBetween = (from: number, to: number) => (distance: number) =>
    clamp((distance / limit - from) / (to - from), 0, 1);
  const fadeOut = progressBetween(0.5, 0.7);
  return (
    <View style={styles.container}>
      <InterpolatedView value={scrollOffset} limit={limit} opacity={(distance) => 1 - fadeOut(distance)}>
        <Text role="heading" maxFontSizeMultiplier={BAR_TEXT_LIMIT} style={headerTitleStyle}>
          {I18n.t('client.clubs.clubScreen.defaultHeaderTitle')}
        </Text>
      </InterpolatedView>
      <InterpolatedView
        value={scrollOffset}
        limit={limit}
        opacity={progressBetween(0.7, 0.9)}
        style={styles.name}
        aria-hidden
      >
        <Text
          numberOfLines={2}
          maxFontSizeMultiplier={BAR_TEXT_LIMIT}
          style={[headerTitleStyle, styles.nameText, { width: width - 2 * SIDE_WIDTH }]}
        >
          {name}
        </Text>
      </InterpolatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  // The typeface leaves more room below its capitals than above.
  container: { alignItems: 'center', justifyContent: 'center', paddingTop: 3 },
  name: { position: 'absolute' },
  nameText: { fontSize: 16, lineHeight: 18, textAlign: 'center' },
});
