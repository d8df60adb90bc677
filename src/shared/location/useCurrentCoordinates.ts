import { useEffect, useState } from 'react';
import type { Coordinates } from '@/model/records';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { getBestGuessUserCoordinates } from './position';

/** Where the signed-in rider probably is. Never asks for a permission; `force` tries the device in any case. */
export function useCurrentCoordinates(force = false): { readonly coordinates?: Coordinates } {
  const profile = useMyProfile();
  const [coordinates, setCoordinates] = useState<Coordinates>();

  useEffect(() => {
    let isWanted = true;
    void getBestGuessUserCoordinates(profile, force).then((guess) => {
      if (isWanted) setCoordinates(guess);
    });
    return () => {
      isWanted = false;
    };
  }, [profile, force]);

  return { coordinates };
}
