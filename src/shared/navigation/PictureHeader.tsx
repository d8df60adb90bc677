import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FadeIn } from '@/platform/FadeIn';
import { headerStyles } from '@/shared/theme/headerStyles';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { HeaderFrame, NAVIGATION_HEADER_HEIGHT } from './HeaderFrame';

interface PictureHeaderProps {
  /** A button on each side, if anything. */
  left?: ReactNode;
  right?: ReactNode;
  /**
   * Set it once the picture has scrolled away, see `usePictureScroll`: the header then gets a background and this
   * title.
   */
  title?: string;
}

/** The header of a page that starts with a picture. It takes up no height, so that the picture extends behind it. */
export function PictureHeader({ left, right, title }: PictureHeaderProps) {
  const insets = useSafeAreaInsets();
  const theme = useTheme();
  const { deepBackground } = theme;
  const height = insets.top + NAVIGATION_HEADER_HEIGHT;
  return (
    // Positioned below the status bar, as on other pages.
    <View
      style={{ height, marginBottom: -height, paddingTop: insets.top, zIndex: 1, pointerEvents: 'box-none' }}
    >
      {title === undefined ? (
        // Keeps the status bar and the buttons visible over any picture. It fades out below them.
        <LinearGradient
          colors={[deepBackground, withAlpha(deepBackground, 0)]}
          locations={[(insets.top + OPAQUE_HEIGHT) / (insets.top + GRADIENT_HEIGHT), 1]}
          style={[styles.gradient, { height: insets.top + GRADIENT_HEIGHT }]}
        />
      ) : (
        // Receives touches, so that they don't reach the buttons that have scrolled below the header.
        <FadeIn
          style={[StyleSheet.absoluteFill, headerStyles(theme).headerStyle, { paddingTop: insets.top }]}
        >
          <HeaderFrame title={title} />
        </FadeIn>
      )}
      <View style={[styles.buttons, { paddingLeft: insets.left, paddingRight: insets.right }]}>
        <View style={styles.side}>{left}</View>
        <View style={styles.side}>{right}</View>
      </View>
    </View>
  );
}

/**
 * Returns the `onScroll` handler of a page below a `PictureHeader`. Calls `onChange` whenever the picture has scrolled
 * out of view or back.
 */
export function usePictureScroll(pictureHeight: number, onChange: (isScrolledAway: boolean) => void) {
  const { top } = useSafeAreaInsets();
  const wasScrolledAway = useRef(false);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isScrolledAway = nativeEvent.contentOffset.y > pictureHeight - NAVIGATION_HEADER_HEIGHT - top;
    if (isScrolledAway === wasScrolledAway.current) return;
    wasScrolledAway.current = isScrolledAway;
    onChange(isScrolledAway);
  };
}

/** The height of the gradient below the status bar, and of its opaque part. */
const GRADIENT_HEIGHT = 110;
const OPAQUE_HEIGHT = 0.4 * GRADIENT_HEIGHT;

const styles = StyleSheet.create({
  gradient: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  buttons: {
    height: NAVIGATION_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  side: { width: 60, alignItems: 'flex-start', pointerEvents: 'box-none' },
});
