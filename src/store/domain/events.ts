/*
 * Creates and reduces the actions that are particular to events: updates, comment counts, the
 * rider's reservation and cancelling. Updates merge any number of events by id, while the other
 * actions change one record through `singleEventReducer`. `defaultEvent` stands in for an event
 * that is not stored, both in the reducers and in `getEvent`, so readers get an object in either
 * case. Unsubscribing and marking as deleted are left to the generic actions of `./entityStore`.
 */
import { EventStatus, ReservationStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import type { RootState } from '@/store/state';
import { cleanRecord } from '../cleanRecord';
import { createEntityMap, type EntityMap, withRecords } from './entityMap';
import { type Subscribers, updateEntity } from './updateEntity';

/** An event that is not loaded yet. */
type EventStub = Pick<
  Event,
  'title' | 'description' | 'commentCount' | 'rsvpStatus' | 'rsvpCount' | 'isDeleted'
> & {
  /**
   * Can only be undefined, so a test of `id` tells TypeScript which half of `StoredEvent` it has.
   */
  readonly id?: undefined;
  /**
   * Gets a value if the event is cancelled before it was loaded.
   */
  readonly status?: EventStatus;
};

/** The whole event is loaded once `id` is set. */
export type StoredEvent = Event | EventStub;
export type EventMap = EntityMap<StoredEvent>;

export const actionTypeKeys = {
  INCREMENT_COMMENT_COUNT: 'domain:event/INCREMENT_COMMENT_COUNT',
  DECREMENT_COMMENT_COUNT: 'domain:event/DECREMENT_COMMENT_COUNT',
  SET_RSVP: 'domain:event/SET_RSVP',
  CANCEL_EVENT: 'domain:event/CANCEL_EVENT',
  /** Has the prefix of posts, although it is about events. */
  UPDATE_EVENTS: 'domain:post/UPDATE_EVENTS',
} as const;

const updateEvents = (events: Readonly<Record<string, Partial<Event>>>, subscribers?: Subscribers) => ({
  type: actionTypeKeys.UPDATE_EVENTS,
  payload: { events, subscribers },
});

export const actionCreators = {
  incrementCommentCount: (id: string) => ({ type: actionTypeKeys.INCREMENT_COMMENT_COUNT, payload: { id } }),
  decrementCommentCount: (id: string) => ({ type: actionTypeKeys.DECREMENT_COMMENT_COUNT, payload: { id } }),
  /** `null` withdraws the rider's reservation. */
  setRsvp: (id: string, status: ReservationStatus | null) => ({
    type: actionTypeKeys.SET_RSVP,
    payload: { id, status },
  }),
  cancelEvent: (id: string) => ({ type: actionTypeKeys.CANCEL_EVENT, payload: { id } }),
  updateEvents,
  // The event's own id becomes its key in the map, which is why that field is required.
  updateEvent: (event: Partial<Event> & Pick<Event, 'id'>, subscribers?: Subscribers) =>
    updateEvents({ [event.id]: event }, subscribers),
};

type EventAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

/**
 * `withAllCounts` lays the received counts over these, and `withRsvp` starts from them if a record
 * has none. The object is shared, so it must be copied and not changed.
 */
const noRsvps: Event['rsvpCount'] = {
  [ReservationStatus.ACCEPTED]: 0,
  [ReservationStatus.INTERESTED]: 0,
  [ReservationStatus.DECLINED]: 0,
};

/**
 * Serves both as the record of an unknown event and as the defaults given to `cleanRecord`. It has
 * no `id`, so it does not pass for a loaded event.
 */
const defaultEvent: EventStub = {
  title: '',
  description: '',
  commentCount: 0,
  rsvpStatus: null,
  rsvpCount: noRsvps,
};

export function eventReducer(events: EventMap = createEntityMap(), action: EventAction): EventMap {
  switch (action.type) {
    case actionTypeKeys.SET_RSVP:
    case actionTypeKeys.CANCEL_EVENT:
    case actionTypeKeys.INCREMENT_COMMENT_COUNT:
    case actionTypeKeys.DECREMENT_COMMENT_COUNT: {
      const { id } = action.payload;
      // An id that is not stored starts from `defaultEvent`, and the result is kept as a stub: one
      // new comment on an unknown event stores a count of 1.
      return id ? withRecords(events, [[id, singleEventReducer(events[id], action)]]) : events;
    }
    // The calls below run from the inside out. `withMark` sees the event as it was sent, and
    // `withAllCounts` comes last, so that it works on the cleaned counts.
    case actionTypeKeys.UPDATE_EVENTS: {
      const { events: incoming, subscribers } = action.payload;
      return withRecords(
        events,
        Object.entries(incoming ?? {}).map(([id, event]) => [
          id,
          updateEntity<StoredEvent>(
            events[id] ?? defaultEvent,
            withAllCounts(cleanRecord(withMark(event), defaultEvent)),
            subscribers,
          ),
        ]),
      );
    }
    default:
      return events;
  }
}

/** A whole event that was gone is back: its organiser has unblocked the rider. */
const withMark = (event: Partial<Event>): Partial<Event> =>
  event.ownerId ? { isDeleted: false, ...event } : event;

/** The server may leave out the counts that are zero. */
const withAllCounts = (event: Partial<Event>): Partial<Event> =>
  event.rsvpCount ? { ...event, rsvpCount: { ...noRsvps, ...event.rsvpCount } } : event;

function singleEventReducer(event: StoredEvent = defaultEvent, action: EventAction): StoredEvent {
  switch (action.type) {
    case actionTypeKeys.INCREMENT_COMMENT_COUNT:
      return { ...event, commentCount: (event.commentCount || 0) + 1 };
    case actionTypeKeys.DECREMENT_COMMENT_COUNT:
      // The fallback is 1, not 0, so that a count of 0 or a missing one ends at 0 and not at -1.
      return { ...event, commentCount: (event.commentCount || 1) - 1 };
    case actionTypeKeys.SET_RSVP:
      return withRsvp(event, action.payload.status);
    case actionTypeKeys.CANCEL_EVENT:
      return { ...event, status: EventStatus.CANCELLED };
    default:
      return event;
  }
}

/** Moves the rider from the count of the earlier reservation to that of the new one. */
function withRsvp(event: StoredEvent, status: ReservationStatus | null): StoredEvent {
  const previous = event.rsvpStatus;
  // Choosing the same reservation again must not count the rider twice.
  if (previous === status) return event;
  const count = event.rsvpCount ?? noRsvps;
  // With 3 interested and 2 accepted, a move from interested to accepted gives 2 and 3. `null`
  // spreads nothing: a first reservation only raises a count, a withdrawal only lowers one. The
  // two keys differ, because equal ones returned above, so neither spread overwrites the other.
  return {
    ...event,
    rsvpStatus: status,
    rsvpCount: {
      ...count,
      ...(status && { [status]: (count[status] || 0) + 1 }),
      ...(previous && { [previous]: (count[previous] || 1) - 1 }),
    },
  };
}

/**
 * Unknown ids all get the same object, so a selector sees no change until the event is stored.
 */
export const getEvent = (state: RootState, id: string): StoredEvent =>
  state.domain.events[id] ?? defaultEvent;
