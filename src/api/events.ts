import type { AxiosResponse } from 'axios';
import { Paths } from '@/model/paths';
import type { Event } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';
import { http } from './http';
import { v2ApiUrl } from './urls';

export const recommendationEndpoint = v2ApiUrl + Paths.RECOMMENDATION;

interface EventsRequest {
  readonly bounds: MapBounds;
  /** Further parameters, such as a limit. */
  readonly extra?: Readonly<Record<string, unknown>>;
}

/** The events that riders can still join in a part of the map. */
export function fetchEventsWithBounds({
  bounds: [northEast, southWest],
  extra,
}: EventsRequest): Promise<AxiosResponse<{ readonly data?: readonly Event[] }>> {
  const corner = ([longitude, latitude]: readonly number[]) => ({ latitude, longitude });
  const bounds = { northEast: corner(northEast), southWest: corner(southWest) };
  return http.get(`${v2ApiUrl}${Paths.EVENTS}/within`, { params: { bounds, ...extra } });
}
