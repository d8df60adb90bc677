import { useEffect, useEffectEvent, useState } from 'react';
import { reverseGeocodeAddress } from '@/api/geocoding';
import { logger } from '@/core/logger';
import type { PlaceResult } from '@/model/records';
import { isValidLatitude, isValidLongitude } from '@/shared/location/coordinates';
import { getGMPlaceShortName } from '@/shared/location/places';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';

/** The place at the pin: an address, or a point without one, whose text is "latitude,longitude". */
interface PinnedPlace {
  readonly longitude: number;
  readonly latitude: number;
  readonly text: string;
  readonly address?: PlaceResult;
}

/**
 * Looks up the address at the map's centre each time that it moves. Returns it, and calls `onFind` with it. Returns
 * `undefined` while loading. Pass empty coordinates while there is no pin.
 */
export function useAddressUnderPin(
  [longitude, latitude]: readonly number[],
  onFind: (place: PinnedPlace) => void,
): PinnedPlace | undefined {
  const [foundPlace, setFoundPlace] = useState<PinnedPlace>();

  const handlePlace = useEffectEvent((place: PinnedPlace) => {
    setFoundPlace(place);
    onFind(place);
  });

  useEffect(() => {
    if (!isValidLongitude(longitude) || !isValidLatitude(latitude)) return;
    return cancellableRequest(findPlace(longitude, latitude), (place) => handlePlace(place));
  }, [longitude, latitude]);

  const isCurrent = foundPlace?.longitude === longitude && foundPlace?.latitude === latitude;
  if (foundPlace && !isCurrent) setFoundPlace(undefined);
  return isCurrent ? foundPlace : undefined;
}

/** Falls back to the point when it has no address or when the lookup fails, so that it can still be chosen. */
async function findPlace(longitude: number, latitude: number): Promise<PinnedPlace> {
  const point = { longitude, latitude, text: [latitude, longitude].map(roundToMetre).join() };
  try {
    const [address] = (await reverseGeocodeAddress(point)) ?? [];
    const name = address && getGMPlaceShortName(address);
    return name ? { ...point, address, text: name } : point;
  } catch (error) {
    logger.error(error);
    return point;
  }
}

const roundToMetre = (degrees: number) => Number(degrees.toFixed(5));
