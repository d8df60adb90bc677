import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { Profile } from '@/model/records';
import { CacheImage } from '@/shared/components/CacheImage';
import { getFeaturedGalleryImage } from '@/shared/media/galleryItems';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { useWindowBreadth } from '@/shared/utilities/window';

export const useCoverHeight = (): number => Math.round(0.7 * useWindowBreadth());

/** The large picture at the top of a profile, which fades into the page. Empty while there is no profile. */
export function Cover({ profile }: { profile?: Profile }) {
  const { deepBackground } = useTheme();
  const uri = profile && getBannerUri(profile);
  return (
    <Container style={{ height: useCoverHeight() }}>
      {uri !== undefined && (
        <CacheImage source={uri ? { uri } : defaultBanner} isFading style={StyleSheet.absoluteFill} />
      )}
      <LinearGradient colors={[withAlpha(deepBackground, 0), deepBackground]} style={styles.fade} />
    </Container>
  );
}

/** The picture that the rider has chosen, or else that of their first bike. */
export function getBannerUri({ bannerImage, previews }: Pick<Profile, 'bannerImage' | 'previews'>): string {
  const [bike] = previews.Bike?.details ?? [];
  return bannerImage || getFeaturedGalleryImage(bike?.mediaGallery?.media);
}

const defaultBanner = require('../../../../assets/default-banner.webp');
const Container = styled(View)((theme) => ({ backgroundColor: withAlpha(theme.textFaint, 60) }));
const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '35%' },
});
