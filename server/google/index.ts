import type { Feature, OpenRequest } from '../core/feature';
import { nearestAddress } from '../world/addresses';
import { distanceKm, type Point } from '../world/geometry';
import { nearestTown } from '../world/towns';
import { COUNTRY, describeAddress, describeTown, findResult, type GoogleResult, REGION } from './results';
import { type ResultKind, searchPlaces } from './searchPlaces';

/** A point further than this from any town is in the open sea. */
const OUT_AT_SEA_KM = 20;
const AT_THE_HOUSE_KM = 0.08;
const MAX_PREDICTIONS = 5;

/** A mock of Google Maps Platform: geocoding and places on the demonstration island. */
export const google: Feature = {
  open: {
    'GET maps.googleapis.com/maps/api/geocode/json': respondWith('results', ({ query }) => {
      const placeId = query.get('place_id');
      if (placeId) return listOf(findResult(placeId));
      const address = query.get('address');
      if (address) return searchPlaces(address, ALL).slice(0, 1);
      const point = readPoint(query.get('latlng'));
      return point ? reverseGeocode(point, query.get('result_type')) : null;
    }),

    'GET maps.googleapis.com/maps/api/place/details/json': respondWith('result', ({ query }) => {
      const placeId = query.get('placeid') ?? query.get('place_id');
      return placeId ? listOf(findResult(placeId)) : null;
    }),

    'GET maps.googleapis.com/maps/api/place/autocomplete/json': respondWith('predictions', ({ query }) => {
      const input = query.get('input')?.trim();
      if (!input) return null;
      const found = searchPlaces(input, readTypes(query.get('types')), readPoint(query.get('location')));
      // Large towns have several streets of the same name: only the first is returned.
      const isNew = ({ formatted_address }: GoogleResult, index: number) =>
        index === found.findIndex((earlier) => earlier.formatted_address === formatted_address);
      return found.filter(isNew).slice(0, MAX_PREDICTIONS).map(toPrediction);
    }),
  },
};

/**
 * Wraps a result in the format that all these services share. A handler returns `null` when the request lacks a
 * parameter, and otherwise a list, even for a single result.
 */
function respondWith(
  field: 'results' | 'result' | 'predictions',
  find: (request: OpenRequest) => readonly object[] | null,
) {
  return (request: OpenRequest) => {
    const nothing = field === 'result' ? {} : { [field]: [] };
    if (!request.query.get('key')) {
      return { ...nothing, status: 'REQUEST_DENIED', error_message: 'You must use an API key.' };
    }
    const found = find(request);
    if (found === null) return { ...nothing, status: 'INVALID_REQUEST' };
    if (found.length === 0) return { ...nothing, status: field === 'result' ? 'NOT_FOUND' : 'ZERO_RESULTS' };
    return { html_attributions: [], [field]: field === 'result' ? found[0] : found, status: 'OK' };
  };
}

/** Reverse geocoding: the house at this point and its town, filtered by type. */
function reverseGeocode(point: Point, resultTypes: string | null): GoogleResult[] {
  const town = nearestTown(point);
  if (distanceKm(town, point) > OUT_AT_SEA_KM) return [];
  const house = nearestAddress(point);
  const found = [describeTown(town)];
  if (distanceKm(house, point) < AT_THE_HOUSE_KM) found.unshift(describeAddress(house));
  const types = resultTypes?.split('|');
  return types ? found.filter((result) => result.types.some((type) => types.includes(type))) : found;
}

/** A result in the format of the autocomplete service. */
function toPrediction({ place_id, name, vicinity, types }: GoogleResult) {
  const isTown = types.includes('locality');
  const town = vicinity?.split(', ').at(-1);
  const parts = [...(isTown || !town ? [] : [town]), REGION, COUNTRY.long_name];
  return {
    place_id,
    description: [name, ...parts].join(', '),
    structured_formatting: { main_text: name, secondary_text: parts.join(', ') },
    terms: [name, ...parts].map((value) => ({ value })),
    types,
  };
}

/** The kinds of results that a search requests; all by default. */
function readTypes(text: string | null): ReadonlySet<ResultKind> {
  const kinds = new Set((text ?? '').split('|').flatMap((type) => TYPES[type] ?? []));
  return kinds.size > 0 ? kinds : ALL;
}

const ALL: ReadonlySet<ResultKind> = new Set(['towns', 'addresses', 'places']);
const TYPES: Readonly<Record<string, readonly ResultKind[]>> = {
  '(cities)': ['towns'],
  '(regions)': ['towns'],
  address: ['addresses'],
  geocode: ['towns', 'addresses'],
  establishment: ['places'],
};

const listOf = <T>(value: T | undefined): T[] => (value === undefined ? [] : [value]);

/** "43.19,14.56" */
function readPoint(text: string | null | undefined): Point | undefined {
  const [latitude = Number.NaN, longitude = Number.NaN] = (text || 'none').split(',').map(Number);
  const isPoint = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  return isPoint ? { latitude, longitude } : undefined;
}
