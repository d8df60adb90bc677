import type { AxiosResponse } from 'axios';
import { configService } from '@/core/config/configService';
import type { Coordinates, PlaceResult } from '@/model/records';
import { deployment } from '@/platform/deployment';
import { http } from './http';

interface Places {
  readonly results?: readonly PlaceResult[];
}

/** The cities at a point: none or one. */
export async function reverseGeocodeCities(coords: Coordinates): Promise<readonly PlaceResult[] | undefined> {
  const { data } = await reverseGeocode(coords, 'locality|administrative_area_level_3');
  return data.results;
}

/** The places at a point that have a house number. */
export async function reverseGeocodeAddress(
  coords: Coordinates,
): Promise<readonly PlaceResult[] | undefined> {
  const { data } = await reverseGeocode(coords);
  return data.results?.filter(({ address_components: parts = [] }) =>
    parts.some(({ types }) => types.includes('street_number')),
  );
}

export function reverseGeocode(
  { latitude, longitude }: Coordinates,
  resultType?: string,
): Promise<AxiosResponse<Places>> {
  const { GM_REVERSE_GEOCODE_ENDPOINT, GM_WEB_API_KEY } = configService.unsafeConfig();
  return http.get(`${GM_REVERSE_GEOCODE_ENDPOINT}${latitude},${longitude}`, {
    params: { key: GM_WEB_API_KEY, result_type: resultType || undefined },
  });
}

export async function fetchPlaceDetails(placeId: string): Promise<{ readonly result?: PlaceResult }> {
  const { data } = await http.get(`${deployment.hosts.google}/maps/api/place/details/json`, {
    params: { placeid: placeId, key: configService.unsafeConfig().GM_WEB_API_KEY },
  });
  return data;
}
