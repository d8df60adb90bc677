import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CacheImage } from '@/shared/components/CacheImage';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';

/** A banner's width divided by its height. */
export const BANNER_IMAGE_RATIO = 1.6;
export const DEFAULT_BANNER_OVERLAY_OPACITY = 0.3;

interface ClubBannerProps {
  source: { readonly uri?: string };
  /** Fills the available width when absent. */
  width?: number;
  height?: number;
  /** How dark the overlay on the picture is, from 0 to 1. */
  overlayTransparency?: number;
  style?: StyleProp<ViewStyle>;
}

/** A club's picture, darkened so that texts on it can be read. */
export function ClubBanner({
  source: { uri },
  width,
  height,
  overlayTransparency = DEFAULT_BANNER_OVERLAY_OPACITY,
  style,
}: ClubBannerProps) {
  const aspectRatio = height === undefined ? BANNER_IMAGE_RATIO : undefined;
  return (
    <Background style={[style, { width: width ?? '100%', height, aspectRatio }]}>
      {uri ? (
        <CacheImage isFading source={{ uri }} style={StyleSheet.absoluteFill} fallback={defaultBanner} />
      ) : (
        defaultBanner
      )}
      <Overlay style={{ opacity: overlayTransparency }} />
    </Background>
  );
}

/** Shown for clubs without a picture. */
const defaultBanner = (
  <CacheImage
    isFading
    source={require('../../../assets/default-banner.webp')}
    style={StyleSheet.absoluteFill}
  />
);

/** Dark, so that texts can be read while the picture loads. */
const Background = styled(View)({ overflow: 'hidden', backgroundColor: colors.gray8 });
const Overlay = styled(View)((theme) => ({
  ...StyleSheet.absoluteFill,
  backgroundColor: theme.imageOverlayColor,
}));
