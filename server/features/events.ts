/*
 * Lets riders plan, change, cancel and answer events, and lists events on the map and by rider.
 * Commands first fetch the event through findOwnEvent or findOpenEvent, which refuse the wrong
 * rider or a closed event, then write the row, and then notify the riders concerned. Readers get
 * events through eventFor, which adapts them to the rider who asks. The reservation counts are
 * kept on the event itself next to the reservation rows, so the two must change together.
 */
import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { DomainObjects, EventStatus, MAX_EVENTS_ON_MAP, ReservationStatus } from '../../src/model/entities';
import { NotificationCategories } from '../../src/model/notifications';
import type { EditableEvent, Event } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asNumber, asRecord, asText, type Complete } from '../core/data';
import type { Data, Feature, RiderRequest } from '../core/feature';
import { Refusal } from '../core/http';
import { asLimitedText } from '../core/limitedText';
import { type Page, showPage } from '../core/paging';
import { readQuery } from '../core/query';
import type { Services } from '../core/services';
import { create, putRelation, relationId } from '../core/tables';
import { attends, isOver, reservationOf } from './attendance';
import { isNear, pointOf } from './distance';
import { type NewNotification, notify } from './notifications';
import { readLocation } from './readLocation';
import { readGallery } from './storedGalleries';
import { summaryOf } from './summaries';
import { eventFor, findEvent, isOpen, isVisible, NEARBY_KM } from './visibleEvents';
import { canSee, checkCanSee } from './visibleRiders';

export const events: Feature = {
  requests: {
    'GET api/v2/events/within': ({ rider, query, services }) => {
      const { bounds, limit } = readQuery(query);
      const isWithin = readBounds(asRecord(bounds));
      // Sorted before it is cut, so a crowded map keeps the events that start soonest. A limit
      // that is missing, zero or not a number falls back to the maximum.
      const found = services.tables.events
        .filter((event) => isOpen(services, event) && isWithin(event) && isVisible(services, rider, event))
        .sort((a, b) => a.startDate - b.startDate)
        .slice(0, Number(limit) || MAX_EVENTS_ON_MAP);
      return { data: found.map((event) => eventFor(services, rider, event)) };
    },

    'GET api/v2/events/:id': ({ rider, param, services }) => ({
      data: eventFor(services, rider, findEvent(services, rider, param('id'))),
    }),

    // The riders whose reservation has this status.
    'GET api/v2/events/:id/reservations': ({ rider, param, query, services }) => {
      const { id } = findEvent(services, rider, param('id'));
      const found = services.tables.reservations.filter(
        ({ source, sink, status }) =>
          sink === id && status === query.get('status') && canSee(services, rider, source),
      );
      return showPage(query, found, {
        time: ({ createdAt }) => createdAt,
        show: ({ source }) => summaryOf(services, source),
      });
    },

    // The events that a rider attends or attended, including cancelled ones: phones that still list them need the
    // update.
    'GET api/v2/users/:id/reservations': (request) => {
      const { rider, param, query, services } = request;
      const guest = param('id');
      // Refuses the whole request if the rider may not see the guest, before their plans are
      // looked at.
      checkCanSee(services, rider, guest);
      const isComplete = query.get('isComplete') === 'true';
      // Only the exact value 'false' leaves out the guest's own events; without the parameter they
      // are included. Past events are listed latest first, coming ones soonest first.
      return list(
        request,
        (event) =>
          attends(services, guest, event) &&
          !(query.get('isOwner') === 'false' && event.ownerId === guest) &&
          isOver(services, event) === isComplete,
        isComplete,
      );
    },

    'GET api/v2/users/:id/events': (request) =>
      list(request, (event) => event.ownerId === request.param('id') && !isOver(request.services, event)),
  },
  commands: {
    [ActionTypes.CREATE_EVENT]: (data, { id, rider, services }) => {
      // The form is read first, so invalid data is refused before anything is stored or sent. The
      // owner, status and counts are set here and not taken from the phone.
      const event = create<Event>(services.tables.events, id, {
        ...readEvent(data),
        id,
        ownerId: rider,
        authorName: '',
        createdAt: services.now(),
        status: EventStatus.ACTIVE,
        mediaGallery: readGallery(data.mediaGallery, DomainObjects.Event, id),
        rsvpStatus: null,
        rsvpCount: { accepted: 0, interested: 0, declined: 0 },
        commentCount: 0,
      });
      // Goes through every profile but sends at most one notification to each rider. A follower
      // who also lives nearby gets the nearby text.
      for (const { _id: to, location } of services.tables.profiles.values()) {
        const isFollower = services.tables.follows.has(relationId(to, rider));
        // False if either the event or the profile has no coordinates.
        const isNeighbour = isNear(pointOf(event.location), NEARBY_KM)({ location });
        if (!isFollower && !isNeighbour) continue;
        notifyRiders(services, event, [to], {
          author: rider,
          key: isNeighbour ? 'events.recommendations.createdNearby' : 'events.recommendations.created',
          category: NotificationCategories.recommendation,
          channels: [channels.event.recommendations()],
        });
      }
    },

    [ActionTypes.UPDATE_EVENT]: (data, { rider, services }) => {
      const { tables } = services;
      const event = findOwnEvent(services, rider, data);
      // After an upload the phone only sends the pictures, possibly after the event has ended.
      const isPlanned = 'title' in data;
      if (isPlanned) checkOpen(services, event);
      // The sent fields are laid over the stored event before validation, so a change of the title
      // alone keeps the old times and still passes.
      const changes = isPlanned ? readEvent({ ...event, ...data }) : {};
      // Without a gallery in the data the stored one stays; otherwise it is handed over for
      // readGallery to work from.
      const mediaGallery = data.mediaGallery
        ? readGallery(data.mediaGallery, DomainObjects.Event, event.id, event.mediaGallery)
        : event.mediaGallery;
      // Starts from the stored event, so its id, owner, status and counts survive the change.
      const changed = tables.events.put(event.id, { ...event, ...changes, mediaGallery });
      // Uses the changed event, so the message carries the new title.
      if (data.sendUpdateNotification === true)
        notifyRiders(services, changed, guestsOf(services, event), { key: 'events.eventUpdate' });
    },

    [ActionTypes.CANCEL_EVENT]: (data, { rider, services }) => {
      const event = findOwnEvent(services, rider, data);
      // Cancelling an event that is no longer open does nothing, so guests are not notified twice.
      if (!isOpen(services, event)) return;
      // The row is kept with a new status rather than deleted, so guests can still see that the
      // event was cancelled.
      services.tables.events.put(event.id, { ...event, status: EventStatus.CANCELLED });
      notifyRiders(services, event, guestsOf(services, event), { key: 'events.cancelled' });
    },

    [ActionTypes.ADD_EVENT_RESERVATION]: (data, { rider, services }) => {
      const { tables, now } = services;
      const event = findOpenEvent(services, rider, data);
      // Only a known status passes, which matters because it is used below as a key of rsvpCount
      // and in the notification's key.
      const status = Object.values(ReservationStatus).find((known) => known === data.status);
      if (!status) throw new Refusal(422, 'invalid_status');
      // Must be read before the new reservation is written, or the old status would be lost and
      // its count could not be lowered.
      const earlier = reservationOf(services, rider, event.id);
      // Repeating the same answer changes no count and does not notify the organiser again.
      if (status === earlier) return;
      putRelation(tables.reservations, {
        source: rider,
        sink: event.id,
        createdAt: now(),
        status,
      });
      // Works on a copy of the counts. With accepted 2 and interested 0, a rider who goes from
      // accepted to interested leaves accepted 1 and interested 1; a first answer only adds.
      const rsvpCount = { ...event.rsvpCount, [status]: event.rsvpCount[status] + 1 };
      if (earlier) rsvpCount[earlier] -= 1;
      tables.events.put(event.id, { ...event, rsvpCount });
      notifyRiders(services, event, [event.ownerId], {
        author: rider,
        key: `events.newReservation.${status}`,
      });
    },

    [ActionTypes.SEND_EVENT_INVITE]: (data, { rider, services }) => {
      const event = findOpenEvent(services, rider, data);
      const recipient = asText(data.recipientId);
      // A rider can only invite somebody whom they may see.
      checkCanSee(services, rider, recipient);
      notifyRiders(services, event, [recipient], {
        author: rider,
        key: 'events.invited',
        channels: [channels.event.invites()],
      });
    },
  },
};

function list(
  { rider, query, services }: RiderRequest,
  matches: (event: Event) => boolean,
  latestFirst = false,
): Page<Event> {
  // The visibility check applies to each list, so callers only need to say which events belong in
  // it.
  const found = services.tables.events.filter((event) => matches(event) && isVisible(services, rider, event));
  // Pages are sorted by descending time. The negative time puts the next event first.
  const time = ({ startDate }: Event) => (latestFirst ? startDate : -startDate);
  return showPage(query, found, { time, show: (event) => eventFor(services, rider, event) });
}

/** The visible part of the map. It may cross the 180th meridian. */
function readBounds({ northEast, southWest }: Data): (event: Event) => boolean {
  // Gives north, east, south, west in this order. A missing corner becomes NaN, every comparison
  // with it is false, and so no event is found.
  const [north = 0, east = 0, south = 0, west = 0] = [northEast, southWest].flatMap((corner) => {
    const { latitude, longitude } = asRecord(corner);
    return [Number(latitude), Number(longitude)];
  });
  return ({ location }) => {
    // Events without valid coordinates are on no map.
    const { latitude, longitude } = pointOf(location) ?? {};
    if (latitude === undefined || longitude === undefined) return false;
    // If west is greater than east, the map crosses the meridian and one side is enough. From 170
    // to -170, longitude 179 passes the first test, -179 the second, and 0 neither.
    const isBetween =
      west <= east ? west <= longitude && longitude <= east : west <= longitude || longitude <= east;
    return south <= latitude && latitude <= north && isBetween;
  };
}

/** The fields of the event form. */
function readEvent(data: Data): Complete<EditableEvent> {
  const title = asLimitedText(data.title, 'line').trim();
  const startDate = asNumber(data.startDate) ?? 0;
  const endDate = asNumber(data.endDate) ?? 0;
  const kickstandsUpDate = asNumber(data.kickstandsUpDate);
  // Without a departure time the start stands in for it, which passes both limits below.
  const rollsAt = kickstandsUpDate ?? startDate;
  if (!title) throw new Refusal(422, 'title_missing', ({ refusals }) => refusals.eventTitleMissing);
  // Missing times count as 0, so a missing start is refused, and so is a missing end, being before
  // the start. For an event from 100 to 200 a departure at 150 is fine and one at 201 is refused;
  // an end equal to the start is allowed.
  if (!startDate || endDate < startDate || rollsAt < startDate || rollsAt > endDate)
    throw new Refusal(422, 'invalid_times', ({ refusals }) => refusals.eventTimes);
  return {
    title,
    description: asLimitedText(data.description),
    startDate,
    endDate,
    kickstandsUpDate,
    location: readLocation(data.location) ?? {},
  };
}

/**
 * The event is looked up as this rider first, so ownership is only judged for an event that
 * findEvent returns.
 */
function findOwnEvent(services: Services, rider: string, data: Data): Event {
  const event = findEvent(services, rider, asText(data.id));
  if (event.ownerId !== rider) throw new Refusal(403, 'not_yours', ({ refusals }) => refusals.eventOfAnother);
  return event;
}

function findOpenEvent(services: Services, rider: string, data: Data): Event {
  const event = findEvent(services, rider, asText(data.id));
  checkOpen(services, event);
  return event;
}

function checkOpen(services: Services, event: Event): void {
  if (!isOpen(services, event)) throw new Refusal(409, 'event_over', ({ refusals }) => refusals.eventOver);
}

/**
 * Riders who are merely interested count as guests too; only those who declined are left out.
 */
const guestsOf = ({ tables }: Services, { id }: Event) =>
  tables.reservations
    .filter(({ sink, status }) => sink === id && status !== ReservationStatus.DECLINED)
    .map(({ source }) => source);

function notifyRiders(
  services: Services,
  { id, title }: Event,
  riders: readonly string[],
  notification: Pick<NewNotification, 'key'> & Partial<NewNotification>,
): void {
  // The caller's fields are spread last and replace the defaults, as the recommendations do with
  // their category and channels. An empty list sends nothing.
  for (const to of riders) {
    notify(services, {
      to,
      data: { title },
      category: NotificationCategories.event,
      route: SignedInRoutes.EventDetails,
      params: { eventId: id },
      channels: [channels.event.scheduling()],
      ...notification,
    });
  }
}
