import { useEffect, useState } from 'react';
import type { Coordinates } from '@/model/records';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { getBestGuessUserCoordinates } from './position';

/** Where the signed-in rider probably is. Never asks for a permission; `force` tries the device in any case. */
export function useCurrentCoordinates(force = false): { readonly coordinates?: Coordinates } {
  const profile = useMyProfile();
  const [coordinates, setCoordinates] = useState<Coordinates>();

  useEffect(() => takeAnswer(getBestGuessUserCoordinates(profile, force), setCoordinates), [profile, force]);

  return { coordinates };
}
