import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Entrance } from '@/platform/Entrance';
import { headerStyles } from '@/shared/theme/headerStyles';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { HEADER_HEIGHT, HeaderFrame } from './HeaderFrame';

interface PictureHeaderProps {
  /** Each is a `HeaderDisc`, or nothing. */
  left?: ReactNode;
  right?: ReactNode;
  /** Given once the picture has scrolled away, see `usePictureScroll`: the header is solid then, with the title in it. */
  title?: string;
}

/** The header of a page that begins with a picture. It takes no height of its own: the picture reaches up behind it. */
export function PictureHeader({ left, right, title }: PictureHeaderProps) {
  const insets = useSafeAreaInsets();
  const theme = useTheme();
  const { deepBackground } = theme;
  const height = insets.top + HEADER_HEIGHT;
  return (
    // The page begins at the same height, below the phone's own bar.
    <View
      style={{ height, marginBottom: -height, paddingTop: insets.top, zIndex: 1, pointerEvents: 'box-none' }}
    >
      {/* Keeps that bar readable over any picture. */}
      <LinearGradient
        colors={[withAlpha(deepBackground, 80), withAlpha(deepBackground, '00')]}
        style={styles.gradient}
      />
      {title !== undefined && (
        // Takes the touches: what has passed underneath has buttons of its own there.
        <Entrance
          fades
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

/** Gives the `onScroll` of a page below a `PictureHeader`: it tells whenever the picture has left, or is back. */
export function usePictureScroll(pictureHeight: number, onChange: (hasLeft: boolean) => void) {
  const { top } = useSafeAreaInsets();
  const hadLeft = useRef(false);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const hasLeft = nativeEvent.contentOffset.y > pictureHeight - HEADER_HEIGHT - top;
    if (hasLeft === hadLeft.current) return;
    hadLeft.current = hasLeft;
    onChange(hasLeft);
  };
}

/** Lies below a button: the page passes underneath, too. */
export const HeaderDisc = ({ children }: { children: ReactNode }) => (
  <View style={styles.place}>
    <Ground />
    {children}
  </View>
);
const Ground = styled(View)((theme) => ({
  position: 'absolute',
  width: 40,
  height: 40,
  borderRadius: 20,
  backgroundColor: withAlpha(theme.background, 90),
}));

const styles = StyleSheet.create({
  gradient: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  buttons: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  place: { width: HEADER_HEIGHT, height: HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
