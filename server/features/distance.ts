import type { Location } from '../../src/model/records';
import { asList, asNumber, asRecord } from '../core/data';
import { distanceKm, type Point } from '../world/geometry';

/**
 * The coordinates of a place. In a profile they may only be in the raw result of the place search, which is not
 * validated: invalid coordinates give `undefined`.
 */
export function pointOf(place: Location | undefined): Point | undefined {
  const [longitude, latitude] = asList(place?.location?.coordinates).map(asNumber);
  if (latitude !== undefined && longitude !== undefined) return { latitude, longitude };
  const { lat, lng } = asRecord(place?.remoteResource?.geometry?.location);
  const [north, east] = [asNumber(lat), asNumber(lng)];
  return north === undefined || east === undefined ? undefined : { latitude: north, longitude: east };
}

/** Returns a filter for what lies within `km` of `center`. Without a center nothing does. */
export function isNear(center: Point | undefined, km: number): (place: { location?: Location }) => boolean {
  return ({ location }) => {
    const point = pointOf(location);
    return center !== undefined && point !== undefined && distanceKm(center, point) <= km;
  };
}
