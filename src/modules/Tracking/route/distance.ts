/*
 * Computes distances on a spherical Earth with the haversine formula; `metresBetween` unpacks two
 * positions for it.
 */
import type { Coordinates, LocationFix } from '@/model/records';

const EARTH_RADIUS_M = 6_371_000;
const degreesToRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** In metres, along the surface. */
export function distanceInMetersBetweenEarthCoordinates(
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
): number {
  const halfHeight = Math.sin(degreesToRadians(latitude2 - latitude1) / 2);
  const halfWidth = Math.sin(degreesToRadians(longitude2 - longitude1) / 2);
  // The cosines shrink the longitude part away from the equator: at 60° a degree counts half.
  const a =
    halfHeight ** 2 +
    halfWidth ** 2 * Math.cos(degreesToRadians(latitude1)) * Math.cos(degreesToRadians(latitude2));
  // `a` runs from 0 for equal points to 1 for opposite ones. One degree of latitude gives about
  // 111,195 m.
  return EARTH_RADIUS_M * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

export const metresBetween = (
  { coords: a }: { readonly coords: Coordinates },
  { coords: b }: Pick<LocationFix, 'coords'>,
): number => distanceInMetersBetweenEarthCoordinates(a.latitude, a.longitude, b.latitude, b.longitude);
