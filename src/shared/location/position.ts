import { reverseGeocodeCities } from '@/api/geocoding';
import { logger } from '@/core/logger';
import type { Coordinates, Location, LocationFix, Profile } from '@/model/records';
import { getPosition } from '@/platform/location';
import { getLocationPermission, isLocationGranted } from '@/shared/permissions';
import { getUsersCoordsFromProfile, getUsersGeoFromProfile } from './places';

/** The device's position. If necessary, it requests the permission and asks the rider to switch location on. */
export async function getCurrentCoordinates(): Promise<LocationFix['coords'] | undefined> {
  try {
    await getLocationPermission();
    return await getPosition({ showSettingsDialog: true });
  } catch {
    logger.info('Failed to get coordinates');
    return undefined;
  }
}

/** The town at the device's position. Rejects when the lookup fails. */
export async function getCurrentLocation(): Promise<Location | undefined> {
  const coordinates = await getCurrentCoordinates();
  if (!coordinates) return undefined;
  const [city] = (await reverseGeocodeCities(coordinates)) ?? [];
  return getUsersGeoFromProfile({ remoteResource: city });
}

/**
 * The device's position if the permission is granted, otherwise the place in the rider's profile. Never requests a
 * permission. `force` tries to read the position in any case.
 */
export async function getBestGuessUserCoordinates(
  profile: Pick<Profile, 'location'>,
  force = false,
): Promise<Coordinates | undefined> {
  try {
    const fix = force || (await isLocationGranted()) ? await readPosition() : undefined;
    if (fix) return fix;
    const place = getUsersCoordsFromProfile(profile.location);
    return place && { latitude: place.lat, longitude: place.lng };
  } catch (error) {
    logger.error(error);
    return undefined;
  }
}

async function readPosition(): Promise<Coordinates | undefined> {
  try {
    const { latitude, longitude } = await getPosition();
    return { latitude, longitude };
  } catch {
    logger.info('Failed to get coordinates');
    return undefined;
  }
}
