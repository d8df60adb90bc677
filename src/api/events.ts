import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { RecommendationReasons } from '@/model/community';
import { DomainObjects, type ReservationStatus } from '@/model/entities';
import { Paths } from '@/model/paths';
import type { Comment, Event, EventChanges, RiderProfile } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';
import { type ActionResult, createAction, pushApiAction } from './actions';
import { type HttpResponse, http } from './http';
import { fetchPage, type PageParameters } from './posts';
import { v2ApiUrl, withIds } from './urls';

export const recommendationEndpoint = v2ApiUrl + Paths.RECOMMENDATION;

interface EventsRequest {
  readonly bounds: MapBounds;
  /** Further parameters, such as a limit. */
  readonly extra?: Readonly<Record<string, unknown>>;
}

export interface EventRecommendation {
  readonly source: Event;
  readonly reasons: readonly RecommendationReasons[];
  /** The riders because of whom the event is recommended. */
  readonly supports?: readonly ({
    readonly id: string;
    readonly snippet?: { readonly image?: string };
  } | null)[];
}

/** The nearby events that the server recommends to the rider. */
export function getEventRecommendations(): Promise<
  HttpResponse<{ readonly recommendations?: readonly EventRecommendation[] }>
> {
  const requiredReasons = [RecommendationReasons.CREATED_NEARBY];
  const params = { domainObject: DomainObjects.Event, minReasons: 2, requiredReasons };
  return http.get(recommendationEndpoint, { params });
}

/** The events that riders can still join in a part of the map. */
export function fetchEventsWithBounds({
  bounds: [northEast, southWest],
  extra,
}: EventsRequest): Promise<HttpResponse<{ readonly data?: readonly Event[] }>> {
  const corner = ([longitude, latitude]: readonly number[]) => ({ latitude, longitude });
  const bounds = { northEast: corner(northEast), southWest: corner(southWest) };
  return http.get(`${v2ApiUrl}${Paths.EVENTS}/within`, { params: { bounds, ...extra } });
}

/** The result's `id` is the new event's. A retry needs the same `id`, as the first try may have created the event. */
export function createEvent(event: EventChanges, id?: string): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.EVENT).create().sendWithParameters(describe(event));
  return pushApiAction({ type: ActionTypes.CREATE_EVENT, data: event }, undefined, id);
}

export function updateEvent(eventId: string, changes: EventChanges): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.EVENT)
    .update()
    .sendWithParameters({ eventId, ...describe(changes) });
  return createAction(ActionTypes.UPDATE_EVENT, { ...changes, id: eventId });
}

const describe = ({ location, mediaGallery, description, title, startDate, endDate }: EventChanges) => ({
  location: location?.googlePlaceId,
  location_humanized: location?.humanized,
  number_images: mediaGallery?.media?.length ?? 0,
  description,
  title,
  startDate,
  endDate,
  userId: getCurrentUserId(),
});

export function cancelEvent(eventId: string): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.EVENT).cancel().sendWithParameters({ eventId, userId: getCurrentUserId() });
  return createAction(ActionTypes.CANCEL_EVENT, { id: eventId });
}

/** Sends the rider's reservation for an event. It replaces an earlier one. */
export function createReservation(event: Event, status: ReservationStatus): Promise<ActionResult> {
  const { id, title, startDate, location, ownerId } = event;
  Analytics.logEvent(Prefixes.RESERVATION)
    .create()
    .sendWithParameters({
      status,
      eventId: id,
      event_name: title,
      event_date: `${startDate}`,
      event_location_humanized: location?.humanized,
      event_organizer_id: ownerId,
      userId: getCurrentUserId(),
    });
  return createAction(ActionTypes.ADD_EVENT_RESERVATION, { id, status });
}

interface EventInvite {
  /** The event. */
  readonly id: string;
  readonly recipientId: string;
}

export function inviteUser({ id, recipientId }: EventInvite): Promise<ActionResult> {
  const userId = getCurrentUserId();
  Analytics.logEvent(Prefixes.EVENT).invite().sendWithParameters({ recipientId, eventId: id, userId });
  return createAction(ActionTypes.SEND_EVENT_INVITE, { recipientId, id });
}

const eventUrl = (id: string) => withIds(v2ApiUrl + Paths.EVENTS, id);

export async function fetchEvent(id: string): Promise<HttpResponse<{ readonly data?: Event }>> {
  return http.get(eventUrl(id));
}

/** The riders whose reservation has this status. */
export const fetchReservations = async (
  eventId: string,
  status: ReservationStatus,
  { after }: { readonly after?: string } = {},
) => fetchPage<RiderProfile>(`${eventUrl(eventId)}/reservations`, { after, status });

export const fetchEventComments = async (eventId: string, params?: PageParameters) =>
  fetchPage<Comment>(eventUrl(eventId) + Paths.COMMENTS, params);

const userUrl = (id: string) => withIds(v2ApiUrl + Paths.USERS, id);

/** The events still to come to which a rider said yes or maybe. */
export const fetchUserReservations = async (profileId: string, params?: PageParameters) =>
  fetchPage<Event>(`${userUrl(profileId)}/reservations`, params);

/** The events that are over. */
export const fetchCompletedUserReservations = async (profileId: string, params?: PageParameters) =>
  fetchPage<Event>(`${userUrl(profileId)}/reservations`, { ...params, isComplete: true });

/** The events that a rider organises. */
export const fetchUserEvents = async (profileId: string, params?: PageParameters) =>
  fetchPage<Event>(userUrl(profileId) + Paths.EVENTS, params);
