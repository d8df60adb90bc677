import { useEffect, useEffectEvent, useState } from 'react';
import { getUsersCoordsFromProfile } from '@/shared/location/places';
import { getCurrentCoordinates } from '@/shared/location/position';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { useAppSelector } from '@/store/hooks';

type LatLng = NonNullable<ReturnType<typeof getUsersCoordsFromProfile>>;

/** Where the device is, or else where the rider lives. Asks for the permission. */
export function useUserCoordinates(): LatLng | undefined {
  const home = useAppSelector(({ myProfile }) => myProfile.location);
  const [coordinates, setCoordinates] = useState<LatLng>();

  const getHome = useEffectEvent(() => getUsersCoordsFromProfile(home));
  const humanized = home?.humanized;
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again when the rider has moved
  useEffect(
    () =>
      takeAnswer(getCurrentCoordinates(), (fix) => {
        const found = fix ? { lat: fix.latitude, lng: fix.longitude } : getHome();
        if (found) setCoordinates(found);
      }),
    [humanized],
  );

  return coordinates;
}
