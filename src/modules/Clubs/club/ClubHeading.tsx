import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { BANNER_IMAGE_RATIO } from '@/shared/clubs/ClubBanner';
import { Touchable } from '@/shared/components/Touchable';
import { styled } from '@/shared/theme/styled';
import { ClubHeader } from '../directory/ClubHeader';
import { ClubMetaDetails } from '../directory/ClubMetaDetails';

interface ClubHeadingProps {
  club: Club;
  /** How far the page is scrolled, in points. */
  scrollOffset: Animated.Value;
}

/** The club's banner and name. Both fade out while they scroll off the screen. */
export function ClubHeading({ club, scrollOffset }: ClubHeadingProps) {
  const navigation = useNavigation();
  const height = useBannerHeight();
  const fadeProps = { value: scrollOffset, limit: height };
  return (
    <View>
      <ClubHeader
        club={club}
        bannerHeight={height}
        renderContent={() => (
          <InterpolatedView
            {...fadeProps}
            opacity={(distance) => getMotionStyles(distance / height).headerTextOpacity}
          >
            <Touchable
              accessibilityRole="button"
              accessibilityLabel={`${club.name}: ${I18n.t('client.clubs.clubScreen.moreInfoBtn')}`}
              onPress={() => navigation.navigate(SignedInRoutes.ClubInfo, { clubId: club._id })}
            >
              <ClubMetaDetails club={club} isOverlay truncatedView />
            </Touchable>
          </InterpolatedView>
        )}
      />
      <Overlay
        {...fadeProps}
        opacity={(distance) => getMotionStyles(distance / height).headerBannerOpacity}
      />
    </View>
  );
}

export function useBannerHeight(): number {
  const { width, height } = useWindowDimensions();
  // On a wide screen the banner must not push the rest of the page off the screen.
  return Math.min(width / BANNER_IMAGE_RATIO, height * 0.45);
}

/**
 * The opacity of the name and of the overlay on the banner. `hiddenShare` is the part of the banner that has scrolled
 * off the screen, from 0 to 1.
 */
export const getMotionStyles = (hiddenShare: number) => ({
  headerTextOpacity: Math.max(0, 1 - 1.7 * hiddenShare),
  headerBannerOpacity: Math.min(1, (0.3 * hiddenShare) / (1 - 0.8 * hiddenShare)),
});

/** Returns the scroll offset of a list or a `ScrollView`, and the `onScroll` that updates it. */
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

const Overlay = styled(InterpolatedView)((theme) => ({
  ...StyleSheet.absoluteFill,
  backgroundColor: theme.deepBackground,
  pointerEvents: 'none',
}));
