import type { Location } from '../../src/model/records';
import type { Point } from '../world/geometry';
import { type Place, places } from '../world/places';
import { nearestTown, type Town, towns } from '../world/towns';

/** A town or a place of the island by its name. */
export function findPlace(name: string): Place | Town {
  const found = towns.find((town) => town.name === name) ?? places.find((place) => place.name === name);
  if (!found) throw new Error(`There is no place called ${name}`);
  return found;
}

/** A place in the form in which the application stores the rider's choice. */
export function locationOf(name: string): Location {
  const place = findPlace(name);
  const { id, latitude, longitude } = place;
  const town = nearestTown(place);
  const address = place === town ? name : `${name}, ${town.name}`;
  return {
    location: pointOf(place),
    humanized: name,
    googlePlaceId: id,
    remoteResource: {
      place_id: id,
      name,
      formatted_address: address,
      vicinity: town.name,
      geometry: { location: { lat: latitude, lng: longitude } },
    },
  };
}

export const pointOf = ({ latitude, longitude }: Point): NonNullable<Location['location']> => ({
  type: 'Point',
  coordinates: [longitude, latitude],
});
