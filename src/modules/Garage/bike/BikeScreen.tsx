import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect } from 'react';
import { RequestFailure } from '@/api/http';
import { logProfileCrudEvent } from '@/core/analytics';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useExitDelay } from '@/shared/hooks/useExitDelay';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { useProfile } from '@/shared/profile/useProfile';
import { useGarage } from '../data/useGarage';
import { useGarageLoader } from '../data/useGarageLoader';
import { BikePage } from './BikePage';

/** Longer than the animation with which a screen closes. */
const CLOSING_MS = 1_000;

/** The page of one bike. */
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
  const { isLoading, error, reload } = useGarageLoader({
    load: fetch,
    key: origin,
    // The store is newer than the server while the editor's photos are uploaded.
    isFresh: isStored && origin === 'add/edit',
    productId,
  });
  // A bike that is deleted on this screen stays visible until the screen has closed.
  const isShown = useExitDelay(!product.isDeleted, CLOSING_MS);

  // A link may open this screen before the profile is loaded, and a report needs the owner's name.
  const { profile } = useProfile(profileId, true);
  const summary = profile.previews.Bike?.details?.find(({ clientId }) => clientId === productId);
  // Shows the profile's summary of the bike while the bike is loading.
  useLayoutEffect(() => {
    if (!isStored && summary) update(summary);
  });

  useEffect(() => logProfileCrudEvent(DomainObjects.Bike, 'view', { profileId }), [profileId]);

  // The rider returns to this screen after blocking the owner in a report.
  const isBlocked = useIsBlocked(profileId);
  const isMissing = error instanceof RequestFailure && error.response?.status === 404;
  if (!isShown || isMissing || isBlocked) return <BikeNotFound />;
  if (isStored) return <BikePage bike={product} profileId={profileId} />;
  return isLoading ? (
    <CenteredSpinner />
  ) : (
    <ResponseError domain={I18n.t('client.profileV2.screenTitles.bike')} error={error} onReload={reload} />
  );
}
