import { useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import type { Coordinates, Profile } from '@/model/records';
import { getPosition } from '@/platform/location';
import { permissions } from '@/platform/permissions';
import { useMyProfile } from '@/shared/profile/useMyProfile';

/** Where the signed-in rider probably is; `null` while that is not known. Never asks for a permission. */
export function useCurrentCoordinates(): Coordinates | null {
  const profile = useMyProfile();
  const [coordinates, setCoordinates] = useState<Coordinates | null>(null);

  useEffect(() => {
    let isWanted = true;
    getBestGuessUserCoordinates(profile)
      .then((guess) => {
        if (isWanted) setCoordinates(guess);
      })
      .catch((error: unknown) => logger.error(error));
    return () => {
      isWanted = false;
    };
  }, [profile]);

  return coordinates;
}

/** The device's position where it may be read, else the place that the rider's profile names. */
async function getBestGuessUserCoordinates({ location }: Profile): Promise<Coordinates | null> {
  if (await isLocationGranted()) {
    try {
      const { latitude, longitude } = await getPosition();
      return { latitude, longitude };
    } catch {
      logger.info('Failed to get coordinates');
    }
  }
  const place = location?.remoteResource?.geometry?.location;
  return place ? { latitude: place.lat, longitude: place.lng } : null;
}

async function isLocationGranted(): Promise<boolean> {
  const statuses = await permissions.checkMultiple([
    'android.permission.ACCESS_FINE_LOCATION',
    'ios.permission.LOCATION_WHEN_IN_USE',
  ]);
  return Object.values(statuses).includes('granted');
}
