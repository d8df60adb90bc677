import type { Coordinates } from '@/model/records';
import { deployment } from './deployment';

/**
 * The local services' demo map has only one island. This moves positions from elsewhere in the world to the
 * island's main town, and keeps their movement since `start`. In a real deployment positions stay as they
 * are.
 */
export function toDemoIsland<Place extends Coordinates>(place: Place, start: Coordinates = place): Place {
  const { mainTown: town } = deployment;
  if (!town || isNear(place, town)) return place;
  // A degree of longitude gets shorter towards the poles.
  const longitudeScale = Math.cos(radians(start.latitude)) / Math.cos(radians(town.latitude));
  return {
    ...place,
    latitude: town.latitude + place.latitude - start.latitude,
    longitude: town.longitude + (place.longitude - start.longitude) * longitudeScale,
  };
}

/** Whether two positions are no further apart than the island is large. */
export const isNear = (a: Coordinates, b: Coordinates): boolean =>
  Math.abs(a.latitude - b.latitude) < 0.6 && Math.abs(a.longitude - b.longitude) < 1;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
