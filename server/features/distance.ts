import type { Location } from '../../src/model/records';
import { asList, asNumber, asRecord } from '../core/data';
import { distanceKm, type Point } from '../world/geometry';

/**
 * Where a place is. A rider's own place may be known by the place service's result alone. Places are kept as phones
 * sent them: one that makes no sense is nowhere.
 */
export function pointOf(place: Location | undefined): Point | undefined {
  const [longitude, latitude] = asList(place?.location?.coordinates).map(asNumber);
  if (latitude !== undefined && longitude !== undefined) return { latitude, longitude };
  const { lat, lng } = asRecord(place?.remoteResource?.geometry?.location);
  const [north, east] = [asNumber(lat), asNumber(lng)];
  return north === undefined || east === undefined ? undefined : { latitude: north, longitude: east };
}

/** Whether something lies within a distance of a point. Without a point nothing does. */
export function isNear(center: Point | undefined, km: number): (place: { location?: Location }) => boolean {
  return ({ location }) => {
    const point = pointOf(location);
    return center !== undefined && point !== undefined && distanceKm(center, point) <= km;
  };
}
