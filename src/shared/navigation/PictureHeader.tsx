import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Entrance } from '@/platform/Entrance';
import { headerStyles } from '@/shared/theme/headerStyles';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { HeaderFrame, NAVIGATION_HEADER_HEIGHT } from './HeaderFrame';

interface PictureHeaderProps {
  /** A `HeaderDisc` each, if anything. */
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
      {/* Keeps the status bar readable over any picture. */}
      <LinearGradient
        colors={[withAlpha(deepBackground, 80), withAlpha(deepBackground, 0)]}
        style={styles.gradient}
      />
      {title !== undefined && (
        // Receives touches, so that they don't reach the buttons that have scrolled below the header.
        <Entrance
          fadesIn
          style={[StyleSheet.absoluteFill, headerStyles(theme).headerStyle, { paddingTop: insets.top }]}
        >
          <HeaderFrame title={title} />
        </Entrance>
      )}
      <View style={[styles.buttons, { paddingLeft: insets.left, paddingRight: insets.right }]}>
        {left || <View />}
        {right}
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

/** The disc behind a header button, which keeps it visible above the scrolling page. */
export const HeaderDisc = ({ children }: { children: ReactNode }) => (
  <View style={styles.discArea}>
    <Disc />
    {children}
  </View>
);
const Disc = styled(View)((theme) => ({
  position: 'absolute',
  width: 40,
  height: 40,
  borderRadius: 20,
  backgroundColor: withAlpha(theme.background, 90),
}));

const styles = StyleSheet.create({
  gradient: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  buttons: {
    height: NAVIGATION_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  discArea: {
    width: NAVIGATION_HEADER_HEIGHT,
    height: NAVIGATION_HEADER_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
