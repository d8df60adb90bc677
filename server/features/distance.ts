import type { Location } from '../../src/model/records';
import { distanceKm, type Point } from '../world/geometry';

/** Where a place is. A rider's own place may be known by the place service's result alone. */
export function pointOf(place: Location | undefined): Point | undefined {
  const [longitude, latitude] = place?.location?.coordinates ?? [];
  if (latitude !== undefined && longitude !== undefined) return { latitude, longitude };
  const { lat, lng } = place?.remoteResource?.geometry?.location ?? {};
  return lat === undefined || lng === undefined ? undefined : { latitude: lat, longitude: lng };
}

/** Whether something lies within a distance of a point. Without a point nothing does. */
export function isNear(center: Point | undefined, km: number): (place: { location?: Location }) => boolean {
  return ({ location }) => {
    const point = pointOf(location);
    return center !== undefined && point !== undefined && distanceKm(center, point) <= km;
  };
}
