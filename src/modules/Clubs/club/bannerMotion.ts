import { useState } from 'react';
import { Animated, Platform, useWindowDimensions } from 'react-native';
import { BANNER_IMAGE_RATIO, DEFAULT_BANNER_OVERLAY_OPACITY } from '@/shared/clubs/ClubBanner';

export function useBannerHeight(): number {
  const { width, height } = useWindowDimensions();
  // On a wide screen the banner must not push the rest of the page off the screen.
  return Math.min(width / BANNER_IMAGE_RATIO, height * 0.45);
}

/**
 * The opacity of the club's name and of the overlay on the banner. `coveredShare` is the part of the banner over which
 * the page has scrolled, from 0 to 1.
 */
export const getMotionStyles = (coveredShare: number) => ({
  headerTextOpacity: Math.max(0, 1 - 1.7 * coveredShare),
  headerBannerOpacity: Math.min(1, DEFAULT_BANNER_OVERLAY_OPACITY / (1 - 0.8 * coveredShare)),
});

/** Returns the scroll offset of a list, and the `onScroll` that updates it without rendering anything. */
export function useScrollOffset() {
  const [scroll] = useState(() => {
    const offset = new Animated.Value(0);
    const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver: Platform.OS !== 'web',
    });
    return [offset, onScroll] as const;
  });
  return scroll;
}
