/*
 * Requests the device's position on mounting and again whenever the name of the rider's home
 * changes, and falls back to the home's coordinates. The result is undefined until one of the two
 * is known.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { getUsersCoordsFromProfile } from '@/shared/location/places';
import { getCurrentCoordinates } from '@/shared/location/position';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useAppSelector } from '@/store/hooks';

type LatLng = NonNullable<ReturnType<typeof getUsersCoordsFromProfile>>;

/** The device's position, or else the rider's home. Asks for the location permission. */
export function useUserCoordinates(): LatLng | undefined {
  const home = useAppSelector(({ myProfile }) => myProfile.location);
  const [coordinates, setCoordinates] = useState<LatLng>();

  // Reads the home as it is when the request ends, without making `home` a dependency that would
  // start new requests.
  const getHome = useEffectEvent(() => getUsersCoordsFromProfile(home));
  const humanized = home?.humanized;
  // biome-ignore lint/correctness/useExhaustiveDependencies: updates when the rider has moved
  useEffect(
    () =>
      cancellableRequest(getCurrentCoordinates(), (position) => {
        const latest = position ? { lat: position.latitude, lng: position.longitude } : getHome();
        // With neither a position nor a home, the earlier coordinates stay.
        if (latest) setCoordinates(latest);
      }),
    [humanized],
  );

  return coordinates;
}
