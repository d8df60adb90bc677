import type { GeoPoint, Location, PlaceResult } from '@/model/records';

/** For records whose location field is required although no place is known. */
export const noPlace: Location = { humanized: '', remoteResource: {} };

export const toGeoJsonPoint = (longitude: number, latitude: number): GeoPoint => ({
  type: 'Point',
  coordinates: [longitude, latitude],
});

/**
 * Adds the fields that are derived from Google's result. Returns nothing for a place without coordinates, a name or an
 * id.
 */
export function getUsersGeoFromProfile(place: Location | undefined): Location | undefined {
  const humanized = getHumanizedNameFromProfile(place);
  const point = getUsersCoordsFromProfile(place);
  const googlePlaceId = getPlaceIdFromLocation(place);
  if (!humanized || !point || !googlePlaceId) return undefined;
  return {
    location: toGeoJsonPoint(point.lng, point.lat),
    humanized,
    googlePlaceId,
    remoteResource: place?.remoteResource,
  };
}

export const getUsersCoordsFromProfile = (place: Location | undefined) =>
  getCoordsFromPlacesData(place?.remoteResource);

export const getPlaceIdFromLocation = (place: Location | undefined) =>
  getPlaceIdFromPlacesData(place?.remoteResource);

export const getHumanizedNameFromProfile = (place: Location | undefined) =>
  place?.humanized || getNameFromPlacesData(place?.remoteResource);

export const getCoordsFromPlacesData = (result: PlaceResult | undefined) => result?.geometry?.location;
export const getPlaceIdFromPlacesData = (result: PlaceResult | undefined) => result?.place_id;
export const getNameFromPlacesData = (result: PlaceResult | undefined) =>
  result?.name || result?.formatted_address;

/** The house number and the street, or the whole address without a house number. */
export function getGMPlaceShortName({ address_components = [], formatted_address }: PlaceResult): string {
  const find = (type: string) => address_components.find(({ types }) => types.includes(type))?.long_name;
  const number = find('street_number');
  const street = find('route');
  return number && street ? `${number} ${street}` : (formatted_address ?? '');
}

/** Only its first two parts: "Norwick, Eastshire" of "Norwick, Eastshire, United Kingdom". */
export const formatHumanizedLocation = (text: string): string => text.split(',').slice(0, 2).join(',');
