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
  scrolled: Animated.Value;
}

/** The club's banner and name. Both fade out while they scroll off the screen. */
export function ClubHeading({ club, scrolled }: ClubHeadingProps) {
  const navigation = useNavigation();
  const height = useBannerHeight();
  const fade = { value: scrolled, limit: height };
  return (
    <View>
      <ClubHeader
        club={club}
        bannerHeight={height}
        renderContent={() => (
          <InterpolatedView {...fade} opacity={(way) => getMotionStyles(way / height).headerTextOpacity}>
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
      <Veil {...fade} opacity={(way) => getMotionStyles(way / height).headerBannerOpacity} />
    </View>
  );
}

export function useBannerHeight(): number {
  const { width, height } = useWindowDimensions();
  // On a wide screen the banner must not push the rest of the page off the screen.
  return Math.min(width / BANNER_IMAGE_RATIO, height * 0.45);
}

/**
 * The opacity of the name and of the veil over the banner. `gone` is the part of the banner that has scrolled off the
 * screen, from 0 to 1.
 */
export const getMotionStyles = (gone: number) => ({
  headerTextOpacity: Math.max(0, 1 - 1.7 * gone),
  headerBannerOpacity: Math.min(1, (0.3 * gone) / (1 - 0.8 * gone)),
});

/** Returns the scroll offset of a list or a `ScrollView`, and the `onScroll` that updates it. */
export function useScrolled() {
  const [scrolled] = useState(() => {
    const offset = new Animated.Value(0);
    const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver: Platform.OS !== 'web',
    });
    return [offset, onScroll] as const;
  });
  return scrolled;
}

const Veil = styled(InterpolatedView)((theme) => ({
  ...StyleSheet.absoluteFill,
  backgroundColor: theme.deepBackground,
  pointerEvents: 'none',
}));
