import type { AxiosResponse } from 'axios';
import { RecommendationReasons } from '@/model/community';
import { DomainObjects } from '@/model/entities';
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

export interface EventRecommendation {
  readonly source: Event;
  readonly reasons: readonly RecommendationReasons[];
  /** The riders behind it. */
  readonly supports?: readonly ({
    readonly id: string;
    readonly snippet?: { readonly image?: string };
  } | null)[];
}

/** The events near by that the server thinks are something for the rider. */
export function getEventRecommendations(): Promise<
  AxiosResponse<{ readonly recommendations?: readonly EventRecommendation[] }>
> {
  const requiredReasons = [RecommendationReasons.CREATED_NEARBY];
  const params = { domainObject: DomainObjects.Event, minReasons: 2, requiredReasons };
  return http.get(recommendationEndpoint, { params });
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
