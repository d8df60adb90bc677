import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { Bike } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { fetchProducts } from '@/modules/Garage/data/garageRequests';
import { CacheImage } from '@/shared/components/CacheImage';
import { PlusIcon } from '@/shared/icons/fixedIcons';
import { getFeaturedGalleryImage } from '@/shared/media/galleryItems';
import { Heading, Section } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { ProfileCarousel, SLIDE_HEIGHT, SLIDE_WIDTH } from '../bio/ProfileCarousel';

/** The rider's bikes, side by side. */
export function BikeShowcase({ profileId }: { profileId: string }) {
  const { ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const bikes = useBikes(profileId);
  if (!bikes.length && !ownedByMe) return null;
  const slides = bikes.map((bike) => ({
    key: bike.clientId,
    label: bike.nickname || `${bike.make} ${bike.model}`,
    content: <Slide bike={bike} />,
    onPress: () => navigation.navigate(SignedInRoutes.BikeV2, { profileId, productId: bike.clientId }),
  }));
  const add = {
    key: 'add',
    label: I18n.t('client.profileV2.screenTitles.bike'),
    content: (
      <AddBike>
        <PlusIcon />
      </AddBike>
    ),
    onPress: () => navigation.navigate(SignedInRoutes.AddEditBike, { profileId, isAdd: true }),
  };
  return (
    <View>
      <Section>
        <Heading>{I18n.t('client.profileV2.headings.garage')}</Heading>
      </Section>
      <ProfileCarousel items={ownedByMe ? [...slides, add] : slides} />
    </View>
  );
}

/** The bikes that came with the profile, and those others that it only counts. */
function useBikes(profileId: string): readonly Bike[] {
  const { previews } = useProfile(profileId).profile;
  const [others, setOthers] = useState<readonly Bike[]>([]);
  const { count = 0, details = [] } = previews.Bike ?? {};
  const known = details as readonly Bike[];
  const missing = count - known.length;
  useEffect(() => {
    if (missing <= 0) return;
    fetchProducts({ profileId, productType: DomainObjects.Bike }).then(
      ({ data }) => setOthers(data),
      (error) => logger.tag('garage').error(error),
    );
  }, [profileId, missing]);
  return [...known, ...others.filter(({ clientId }) => !known.some((bike) => bike.clientId === clientId))];
}

const Slide = ({ bike }: { bike: Bike }) => (
  <View>
    <CacheImage
      source={{ uri: getFeaturedGalleryImage(bike.mediaGallery?.media) }}
      style={{ width: SLIDE_WIDTH, height: SLIDE_HEIGHT }}
    />
    <Body align="center">{bike.nickname}</Body>
    <Body align="center">{`${bike.year} ${bike.make} ${bike.model}`}</Body>
  </View>
);
const AddBike = styled(View)((theme) => ({
  width: SLIDE_WIDTH,
  height: SLIDE_HEIGHT,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: theme.flatInput,
}));
