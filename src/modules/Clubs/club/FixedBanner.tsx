import { type Animated, StyleSheet, View } from 'react-native';
import type { Club } from '@/model/records';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { ThemedView } from '@/shared/components/themedContainers';
import { styled } from '@/shared/theme/styled';
import { ClubHeader } from '../directory/ClubHeader';
import { getMotionStyles, useBannerHeight } from './bannerMotion';

interface FixedBannerProps {
  club: Club;
  /** How far the page in front of the banner is scrolled, in points. */
  scrollOffset: Animated.Value;
}

/**
 * The club's banner. It stays where it is and darkens while the page scrolls over it. A surface behind the page moves
 * along: a list has gaps between its rows, and below them while it renders more, where the banner would be visible.
 */
export function FixedBanner({ club, scrollOffset }: FixedBannerProps) {
  const height = useBannerHeight();
  const surfaceTop = height + SURFACE_DISTANCE;
  return (
    <Background>
      <ClubHeader club={club} bannerHeight={height} overlayTransparency={0} />
      <Overlay
        value={scrollOffset}
        limit={height}
        opacity={(offset) => getMotionStyles(offset / height).headerBannerOpacity}
        style={{ height }}
      />
      <InterpolatedView
        value={scrollOffset}
        limit={surfaceTop}
        y={-1}
        style={{ height: '100%', marginTop: SURFACE_DISTANCE }}
      >
        <ThemedView style={StyleSheet.absoluteFill} />
      </InterpolatedView>
    </Background>
  );
}

/**
 * How far the surface begins below the upper edge of the page's opaque part. Browsers move it a little later than the
 * page, and it must not get in front of that edge.
 */
const SURFACE_DISTANCE = 44;

const Background = styled(View)({ ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' });
const Overlay = styled(InterpolatedView)((theme) => ({
  position: 'absolute',
  left: 0,
  right: 0,
  backgroundColor: theme.imageOverlayColor,
}));
