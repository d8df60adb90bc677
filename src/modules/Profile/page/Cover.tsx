import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Profile } from '@/model/records';
import { CacheImage } from '@/shared/components/CacheImage';
import { PlatformVibrancy } from '@/shared/components/PlatformVibrancy';
import { getFeaturedGalleryImage } from '@/shared/media/galleryItems';
import { colors } from '@/shared/theme/colors';
import { useIsDarkMode, useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { useWindowBreadth } from '@/shared/utilities/window';

/** With the empty band behind the status bar. */
export const useCoverHeight = (): number => useSafeAreaInsets().top + Math.round(useWindowBreadth() / 1.25);

/** The large picture at the top of a profile. Empty without a picture, and while there is no profile. */
export function Cover({ profile }: { profile?: Profile }) {
  const uri = profile && getBannerUri(profile);
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ height: useCoverHeight(), paddingTop: top }}>
      {uri ? (
        <View style={{ flex: 1 }}>
          <BlurredPicture uri={uri} />
        </View>
      ) : null}
    </View>
  );
}

/** Blurred, and fading into the page, since the hero lies on it. */
function BlurredPicture({ uri }: { uri: string }) {
  const { deepBackground } = useTheme();
  const shade = useIsDarkMode() ? colors.black : colors.white;
  if (Platform.OS === 'ios')
    return (
      <>
        <CacheImage isFading source={{ uri }} style={StyleSheet.absoluteFill} />
        <PlatformVibrancy blurAmount={5} />
        <LinearGradient
          colors={[withAlpha(shade, 0), withAlpha(shade, 80), deepBackground]}
          locations={[0.5, 0.75, 0.95]}
          style={fade}
        />
      </>
    );
  return (
    <>
      <CacheImage isFading source={{ uri }} blurRadius={6} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={[withAlpha(shade, 0), deepBackground]} locations={[1 / 3, 1]} style={fade} />
    </>
  );
}

/** A point higher than the picture, whose lower edge would be visible where it lies between two pixels. */
const fade = { ...StyleSheet.absoluteFill, bottom: -1 };

/** The picture that the rider has chosen, or else that of their first bike. */
export function getBannerUri({ bannerImage, previews }: Pick<Profile, 'bannerImage' | 'previews'>): string {
  const [bike] = previews.Bike?.details ?? [];
  return bannerImage || getFeaturedGalleryImage(bike?.mediaGallery?.media);
}
