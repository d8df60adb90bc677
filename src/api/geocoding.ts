/*
 * Asks Google's web services about places, in two ways. Coordinates go through `reverseGeocode`,
 * whose results the two narrower functions reduce to cities or to addresses with a house number.
 * Text goes through the place search: a prediction leads to a place id, and `fetchPlaceDetails`
 * turns that into a full result. Nothing is stored between calls.
 */
import { configService } from '@/core/config/configService';
import type { Coordinates, PlacePrediction, PlaceResult } from '@/model/records';
import { deployment } from '@/platform/deployment';
import { type HttpResponse, http } from './http';

interface Places {
  readonly results?: readonly PlaceResult[];
}

/** The cities at a point: none or one. */
export async function reverseGeocodeCities(coords: Coordinates): Promise<readonly PlaceResult[] | undefined> {
  // The bar means "or", so a result of either type matches.
  const { data } = await reverseGeocode(coords, 'locality|administrative_area_level_3');
  return data.results;
}

/** The places at a point that have a house number. */
export async function reverseGeocodeAddress(
  coords: Coordinates,
): Promise<readonly PlaceResult[] | undefined> {
  const { data } = await reverseGeocode(coords);
  // A result without address components counts as one without a house number. If the response has
  // no `results`, the outcome is `undefined` and not an empty list.
  return data.results?.filter(({ address_components: parts = [] }) =>
    parts.some(({ types }) => types.includes('street_number')),
  );
}

export function reverseGeocode(
  { latitude, longitude }: Coordinates,
  resultType?: string,
): Promise<HttpResponse<Places>> {
  const { GM_REVERSE_GEOCODE_ENDPOINT, GM_WEB_API_KEY } = configService.buildConfig;
  // The coordinates are appended without a separator, latitude first, so the configured endpoint
  // has to end where they belong: 52.5 and 13.4 add "52.5,13.4".
  return http.get(`${GM_REVERSE_GEOCODE_ENDPOINT}${latitude},${longitude}`, {
    params: { key: GM_WEB_API_KEY, result_type: resultType || undefined },
  });
}

const placesUrl = `${deployment.hosts.google}/maps/api/place`;

interface PlaceDetails {
  readonly result?: PlaceResult;
}

export async function fetchPlaceDetails(placeId: string): Promise<PlaceDetails> {
  const { data }: HttpResponse<PlaceDetails> = await http.get(`${placesUrl}/details/json`, {
    params: { placeid: placeId, key: configService.unsafeConfig().GM_WEB_API_KEY },
  });
  return data;
}

interface Predictions {
  readonly status: string;
  readonly predictions: readonly PlacePrediction[];
}

/**
 * Suggests places for the beginning of a name. `types` are Google's, such as "(cities)"; any place when it is empty.
 */
export async function fetchPlacePredictions(input: string, types = ''): Promise<readonly PlacePrediction[]> {
  const { data }: HttpResponse<Predictions> = await http.get(`${placesUrl}/autocomplete/json`, {
    params: { input, types: types || undefined, key: configService.unsafeConfig().GM_WEB_API_KEY },
  });
  // Google refuses with status 200.
  if (data.status !== 'OK' && data.status !== 'ZERO_RESULTS') {
    throw new Error(`The place search responded with ${data.status}`);
  }
  // Also reached with ZERO_RESULTS, so a search that finds nothing resolves normally, while a
  // status such as REQUEST_DENIED throws.
  return data.predictions;
}
