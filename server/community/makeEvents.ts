/*
 * Creates the events with their reservations and comments. For each draft, makeEvents works out
 * the start, end and announcement times, stores the event, adds a reservation for each rider in
 * the three answer lists and hands the comments to addComments. The random times come from the one
 * generator passed in, so changing the order of drafts or draws changes the times that follow.
 */
import { EventStatus, LocationSetBy, ReservationStatus } from '../../src/model/entities';
import type { Event } from '../../src/model/records';
import type { Services } from '../core/services';
import { putRelation } from '../core/tables';
import type { Random } from '../pictures/random';
import { awakeBefore, DAY, HOUR, MINUTE, startOf } from './clock';
import { type EventDraft, type EventKey, events } from './content/events';
import { riders } from './content/riders';
import { eventId, riderId } from './ids';
import { locationOf } from './locations';
import { addComments } from './makeComments';
import { drawnGallery } from './pictures';

const eventKeys = Object.keys(events) as EventKey[];

export function makeEvents(services: Services, today: number, random: Random): void {
  for (const key of eventKeys) {
    const draft: EventDraft = events[key];
    const id = eventId(key);
    const ownerId = riderId(draft.by);
    const startDate = startOf(today, draft.when);
    const endDate = startDate + draft.hours * HOUR;
    // Announced one to three weeks ahead.
    const createdAt = awakeBefore(Math.min(today, startDate), random.between(2, 12) * DAY);
    const location = locationOf(draft.place);
    // The counts are the lengths of the same draft lists that produce the reservations and
    // comments below. Totals and records agree as long as a rider stands in only one of the answer
    // lists. A draft without rolls, or with 0, gets no kickstandsUpDate at all.
    const event: Event = {
      id,
      title: draft.title,
      description: draft.description,
      startDate,
      endDate,
      ...(draft.rolls && { kickstandsUpDate: startDate + draft.rolls * MINUTE }),
      createdAt,
      status: draft.cancelled ? EventStatus.CANCELLED : EventStatus.ACTIVE,
      ownerId,
      authorName: '',
      location: { ...location, bucketId: location.googlePlaceId, setBy: LocationSetBy.USER },
      mediaGallery: drawnGallery(services.origin, {
        kinds: draft.pictures ?? [],
        name: id,
        place: draft.place,
        // Gives the pictures the light of the hour at which the event starts.
        createdAt: startDate,
      }),
      rsvpStatus: null,
      rsvpCount: {
        [ReservationStatus.ACCEPTED]: draft.going.length,
        [ReservationStatus.INTERESTED]: draft.interested?.length ?? 0,
        [ReservationStatus.DECLINED]: draft.declined?.length ?? 0,
      },
      commentCount: draft.comments?.length ?? 0,
    };
    services.tables.events.put(id, event);

    // Comments may go on until the event ends, but not beyond today.
    const until = Math.min(today, endDate);
    const reservations = [
      [draft.going, ReservationStatus.ACCEPTED],
      [draft.interested ?? [], ReservationStatus.INTERESTED],
      [draft.declined ?? [], ReservationStatus.DECLINED],
    ] as const;
    for (const [who, status] of reservations) {
      for (const rider of who) {
        const source = riderId(rider);
        // Nobody answers before the announcement or before joining: if a coming event was
        // announced 10 days ago and the rider joined 4 days ago, the answer falls within the last
        // 4 days.
        const from = Math.max(createdAt, today - riders[rider].joined * DAY);
        // The upper limit is the earlier of until and the start, so answers to a coming event stop
        // at today and answers to a past one at its start.
        putRelation(services.tables.reservations, {
          source,
          sink: id,
          createdAt: Math.round(random.between(from, Math.min(until, startDate))),
          status,
        });
      }
    }
    addComments(services, draft.comments ?? [], {
      threadId: id,
      threadType: 'event',
      ownerId,
      from: createdAt,
      until,
      random,
    });
  }
}
