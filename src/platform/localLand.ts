import type { Coordinates } from '@/model/records';
import { deployment } from './deployment';

/**
 * The local services know one island only. What is elsewhere in the world is taken to its main town, and moves about
 * there as it really does since `start`. In a real deployment everything is where it is.
 */
export function toLocalLand<Place extends Coordinates>(place: Place, start: Coordinates = place): Place {
  const { mainTown: town } = deployment;
  if (!town || isNear(place, town)) return place;
  // Further north a degree of longitude is shorter.
  const stretch = Math.cos(radians(start.latitude)) / Math.cos(radians(town.latitude));
  return {
    ...place,
    latitude: town.latitude + place.latitude - start.latitude,
    longitude: town.longitude + (place.longitude - start.longitude) * stretch,
  };
}

/** As near as any two places of the island. */
export const isNear = (a: Coordinates, b: Coordinates): boolean =>
  Math.abs(a.latitude - b.latitude) < 0.6 && Math.abs(a.longitude - b.longitude) < 1;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
