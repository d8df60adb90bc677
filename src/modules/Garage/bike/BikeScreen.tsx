import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { RequestFailure } from '@/api/http';
import { logProfileCrudEvent } from '@/core/analytics';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { ListSpinner } from '@/shared/lists/listStates';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { useProfile } from '@/shared/profile/useProfile';
import { useGarage } from '../data/useGarage';
import { useLoaded } from '../data/useLoaded';
import { BikePage } from './BikePage';

/** One bike, as its owner is proud of it. */
export const BikeScreen = ({ route: { params } }: NativeStackScreenProps<SignedInParams, 'BikeV2'>) => (
  <ThemedBackground>
    {params.productId ? <LoadedBike key={params.productId} {...params} /> : <BikeNotFound />}
  </ThemedBackground>
);

const BikeNotFound = () => <NotFoundBanner message={I18n.t('client.profileV2.emptyStates.bike')} />;

function LoadedBike({ profileId, productId, origin = '' }: SignedInParams['BikeV2']) {
  const { product, isStored, update, fetch } = useGarage({
    profileId,
    productId,
    productType: DomainObjects.Bike,
  });
  const { isLoading, error, reload } = useLoaded({
    load: fetch,
    key: origin,
    // The server does not know yet which photos the editor is sending.
    isFresh: isStored && origin === 'add/edit',
    productId,
  });
  // Whoever deletes the bike here sees it until the screen is gone.
  const [wasDeleted] = useState(product.isDeleted);

  // A link opens the screen without the profile before it, and a report names the owner.
  const { profile } = useProfile(profileId, true);
  const summary = profile.previews.Bike?.details?.find(({ clientId }) => clientId === productId);
  // What the profile has shown need not be waited for.
  useLayoutEffect(() => {
    if (!isStored && summary) update(summary);
  });

  useEffect(() => logProfileCrudEvent(DomainObjects.Bike, 'view', { profileId }), [profileId]);

  // Whoever blocks the owner by a report comes back to this screen.
  const isBlocked = useIsBlocked(profileId);
  const isGone = error instanceof RequestFailure && error.response?.status === 404;
  if (wasDeleted || isGone || isBlocked) return <BikeNotFound />;
  if (isStored) return <BikePage bike={product} profileId={profileId} />;
  return isLoading ? (
    <ListSpinner />
  ) : (
    <ResponseError domain={I18n.t('client.profileV2.screenTitles.bike')} error={error} onReload={reload} />
  );
}
