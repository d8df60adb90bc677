/*
 * Shows a rider's bikes as slides that open the bike's page, and for the owner a last slide that
 * adds a bike. The bikes come from the profile's preview, which may hold fewer than its count
 * says. In that case `useBikes` fetches the garage list and merges it with the preview. With
 * nothing to show, the whole section disappears, heading included.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { Bike } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { bikeName } from '@/modules/Garage/bikeName';
import { useGarageList } from '@/modules/Garage/data/useGarageList';
import { PlusIcon } from '@/shared/icons/fixedIcons';
import { getFeaturedGalleryImage } from '@/shared/media/galleryItems';
import { Heading } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, BodySmall } from '@/shared/typography';
import { uniqueBy } from '@/shared/utilities/uniqueBy';
import { DefaultSourceImage } from '../bio/DefaultSourceImage';
import { ProfileCarousel, type ProfileSlide, useSlideSize } from '../bio/ProfileCarousel';

/** A carousel of the rider's bikes. */
export function BikeShowcase({ profileId }: { profileId: string }) {
  const { ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const bikes = useBikes(profileId);

  // The label joins nickname and bike name with a comma. Without a nickname, `filter` drops the
  // empty part, so the label doesn't begin with a comma.
  const slides = bikes.map(
    (bike): ProfileSlide => ({
      key: bike.clientId,
      label: [bike.nickname, bikeName(bike)].filter(Boolean).join(', '),
      content: <BikeCarouselSlide bike={bike} />,
      onPress: () => navigation.navigate(SignedInRoutes.BikeV2, { profileId, productId: bike.clientId }),
    }),
  );
  const add = () => navigation.navigate(SignedInRoutes.AddEditBike, { profileId, isAdd: true });
  // Pushed after the bikes, so it stays the last slide however many there are.
  if (ownedByMe)
    slides.push({
      key: 'add',
      label: I18n.t('client.onboarding.garage.index.nextBtn'),
      content: <AddBike />,
      onPress: add,
    });
  // Concerns other riders' profiles: the owner has at least the slide for adding a bike.
  if (!slides.length) return null;
  return (
    <View>
      <Heading>{I18n.t('client.profileV2.headings.garage')}</Heading>
      <ProfileCarousel items={slides} />
    </View>
  );
}

/** The bikes that came with the profile. If the profile counts more, they are fetched. */
function useBikes(profileId: string): readonly Bike[] {
  // A profile without a bike preview counts as having 0 bikes and none known, so nothing is
  // fetched for it.
  const { count = 0, details: knownBikes = [] } = useProfile(profileId).profile.previews.Bike ?? {};
  const { list, fetchList } = useGarageList({ profileId, productType: DomainObjects.Bike });
  // With a count of 5 and 3 known bikes, some are missing and the list is fetched. With 3 and 3,
  // the preview is enough.
  const areMissing = count > knownBikes.length;
  // As an effect event it reads the current `areMissing` and `fetchList` without being a
  // dependency, so a new `fetchList` on a later render doesn't start another fetch.
  const fetchMissing = useEffectEvent(() => {
    if (areMissing) void fetchList();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other numbers are other bikes
  useEffect(() => fetchMissing(), [profileId, count, knownBikes.length]);
  // The fetched list can contain the known bikes again. They are merged by `clientId`, which is
  // also the slide's key and must not occur twice. Until the answer comes, the known bikes are
  // already shown.
  return areMissing ? uniqueBy([...knownBikes, ...list], ({ clientId }) => clientId) : knownBikes;
}

/**
 * `useSlideSize` is a hook, so this has to be rendered as an element and not called as a plain
 * function. The same goes for the bike slide.
 */
const AddBike = () => (
  <AddTile style={useSlideSize()}>
    <PlusIcon />
  </AddTile>
);
const AddTile = styled(View)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: theme.flatInput,
}));

/**
 * The nickname stands above the bike name and takes no space when there is none.
 */
const BikeCarouselSlide = ({ bike }: { bike: Bike }) => (
  <>
    <DefaultSourceImage
      defaultSource={require('../../../../assets/brumo-default-bike.svg')}
      contentFit="contain"
      source={{ uri: getFeaturedGalleryImage(bike.mediaGallery?.media) }}
      style={useSlideSize()}
    />
    <Caption>
      {bike.nickname ? (
        <Body align="center" mb={0}>
          {bike.nickname}
        </Body>
      ) : null}
      <Name>{bikeName(bike)}</Name>
    </Caption>
  </>
);
const Caption = styled(View)({ marginTop: spacing(1) });
const Name = styled(BodySmall)((theme) => ({
  marginBottom: 0,
  textAlign: 'center',
  color: theme.textButtonPrimary,
}));
