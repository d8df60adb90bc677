import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { DomainObjects } from '@/model/entities';
import type { Bike } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { BikePicture } from '@/modules/Garage/bike/BikePicture';
import { bikeName } from '@/modules/Garage/bikeName';
import { useGarageList } from '@/modules/Garage/data/useGarageList';
import type { Size } from '@/platform/panZoomGeometry';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { getFeaturedGalleryImage } from '@/shared/media/galleryItems';
import { Heading } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body, Title4 } from '@/shared/typography';
import { uniqueBy } from '@/shared/utilities/uniqueBy';
import { useWindowBreadth } from '@/shared/utilities/window';
import { ProfileCarousel, type ProfileSlide } from '../bio/ProfileCarousel';

/** A carousel of the rider's bikes. */
export function BikeShowcase({ profileId }: { profileId: string }) {
  const { ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const { textLowContrast } = useTheme();
  const bikes = useBikes(profileId);
  const slideSize = useSlideSize();

  const slides = bikes.map(
    (bike): ProfileSlide => ({
      key: bike.clientId,
      label: [bike.nickname, bikeName(bike)].filter(Boolean).join(', '),
      content: <BikeSlide bike={bike} />,
      onPress: () => navigation.navigate(SignedInRoutes.BikeV2, { profileId, productId: bike.clientId }),
    }),
  );
  const add = () => navigation.navigate(SignedInRoutes.AddEditBike, { profileId, isAdd: true });
  if (ownedByMe) slides.push({ key: 'add', label: getAddBikeText(), content: <AddBike />, onPress: add });
  if (!slides.length) return null;
  return (
    <View>
      <Title>
        <Heading>{I18n.t('client.profileV2.headings.garage')}</Heading>
        {/* In a full garage, the last slide, which also adds a bike, is far away. */}
        {ownedByMe && bikes.length > 0 && (
          <IconTouchArea accessibilityRole="button" accessibilityLabel={getAddBikeText()} onPress={add}>
            <Icon name={IconNames.Plus} size={44} color={textLowContrast} />
          </IconTouchArea>
        )}
      </Title>
      <ProfileCarousel
        items={slides}
        initialIndex={0}
        slideSize={slideSize}
        style={{ marginTop: 0, marginBottom: spacing(1) }}
      />
    </View>
  );
}

/** The bikes that came with the profile. If the profile counts more, they are fetched. */
function useBikes(profileId: string): readonly Bike[] {
  const { count = 0, details: knownBikes = [] } = useProfile(profileId).profile.previews.Bike ?? {};
  const { list, fetchList } = useGarageList({ profileId, productType: DomainObjects.Bike });
  const areMissing = count > knownBikes.length;
  const fetchMissing = useEffectEvent(() => {
    if (areMissing) void fetchList();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other numbers are other bikes
  useEffect(() => fetchMissing(), [profileId, count, knownBikes.length]);
  return areMissing ? uniqueBy([...knownBikes, ...list], ({ clientId }) => clientId) : knownBikes;
}

const getAddBikeText = () => I18n.t('client.onboarding.garage.index.nextBtn');

function AddBike() {
  const { textFaint, textButtonPrimary } = useTheme();
  return (
    <Tile style={useSlideSize()}>
      <Icon name={IconNames.Bike} size={160} color={textFaint} style={{ marginVertical: -spacing(4) }} />
      <Row>
        <Icon name={IconNames.Plus} size={36} color={textButtonPrimary} />
        <Title4 textTransform="uppercase" style={{ color: textButtonPrimary }}>
          {getAddBikeText()}
        </Title4>
      </Row>
    </Tile>
  );
}

const BikeSlide = ({ bike }: { bike: Bike }) => (
  <BikePicture uri={getFeaturedGalleryImage(bike.mediaGallery?.media)} style={useSlideSize()}>
    <LinearGradient colors={[withAlpha(colors.black, 0), withAlpha(colors.black, 75)]} style={styles.shade} />
    <View style={styles.caption}>
      {bike.nickname ? (
        <Title4 color="white" numberOfLines={1}>
          {bike.nickname}
        </Title4>
      ) : null}
      <Body color="white" numberOfLines={1} mb={0}>
        {bikeName(bike)}
      </Body>
    </View>
  </BikePicture>
);

/** As wide as the texts of the page, so that a part of the next bike is visible. */
export function useSlideSize(): Size {
  const width = useWindowBreadth() - spacing(4);
  return { width, height: Math.round(0.62 * width) };
}

const Title = styled(View)({
  minHeight: 44,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  marginHorizontal: spacing(2),
});
const Row = styled(View)({ flexDirection: 'row', alignItems: 'center' });
const Tile = styled(View)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: theme.background,
}));
const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%' },
  caption: { position: 'absolute', left: spacing(1.5), right: spacing(1.5), bottom: spacing(1) },
});
