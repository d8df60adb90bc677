import { reverseGeocodeCities } from '@/api/geocoding';
import { logger } from '@/core/logger';
import type { Coordinates, Location, LocationFix, Profile } from '@/model/records';
import { getPosition } from '@/platform/location';
import { getLocationPermission, isLocationGranted } from './permissions';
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

/** The WGS84 ellipsoid, in metres. */
const EQUATORIAL_RADIUS = 6_378_137;
const POLAR_RADIUS = 6_356_752.3;

type BoundingBox = [south: number, west: number, north: number, east: number];

/** The bounding box around a point. Near the poles and the date line it may exceed the valid degrees. */
export function boundingBox(latitude: number, longitude: number, halfSideKm: number): BoundingBox {
  const phi = (latitude * Math.PI) / 180;
  const x = EQUATORIAL_RADIUS * Math.cos(phi);
  const y = POLAR_RADIUS * Math.sin(phi);
  const radius = Math.sqrt(((EQUATORIAL_RADIUS * x) ** 2 + (POLAR_RADIUS * y) ** 2) / (x ** 2 + y ** 2));
  const latitudeDelta = ((1000 * halfSideKm) / radius) * (180 / Math.PI);
  const longitudeDelta = latitudeDelta / Math.cos(phi);
  return [
    latitude - latitudeDelta,
    longitude - longitudeDelta,
    latitude + latitudeDelta,
    longitude + longitudeDelta,
  ];
}

export const isValidLatitude = (value: unknown): value is number => isWithin(value, 90);
export const isValidLongitude = (value: unknown): value is number => isWithin(value, 180);
export const isValidCoordinates = (longitude: unknown, latitude: unknown): boolean =>
  isValidLongitude(longitude) && isValidLatitude(latitude);

const isWithin = (value: unknown, limit: number) => typeof value === 'number' && Math.abs(value) <= limit;

/** Only its first two parts: "Norwick, Eastshire" of "Norwick, Eastshire, United Kingdom". */
export const formatHumanizedLocation = (text: string): string => text.split(',').slice(0, 2).join(',');
