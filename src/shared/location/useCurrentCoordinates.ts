import { useEffect, useState } from 'react';
import type { Coordinates } from '@/model/records';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { getBestGuessUserCoordinates } from './position';

/** The signed-in rider's likely position, see `getBestGuessUserCoordinates`. */
export function useCurrentCoordinates(force = false): { readonly coordinates?: Coordinates } {
  const profile = useMyProfile();
  const [coordinates, setCoordinates] = useState<Coordinates>();

  useEffect(
    () => cancellableRequest(getBestGuessUserCoordinates(profile, force), setCoordinates),
    [profile, force],
  );

  return { coordinates };
}
