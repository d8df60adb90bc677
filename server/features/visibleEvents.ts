import { EventStatus } from '../../src/model/entities';
import type { Event } from '../../src/model/records';
import { withNulls } from '../core/data';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { reservationOf } from './attendance';
import { authorOf } from './summaries';
import { galleryFor } from './visibleMedia';
import { canSee } from './visibleRiders';

/** Events are recommended to riders who live within this distance. */
export const NEARBY_KM = 80;

/** Whether an event accepts reservations: it is neither over nor cancelled. */
export const isOpen = ({ now }: Services, { status, endDate }: Event): boolean =>
  status === EventStatus.ACTIVE && endDate > now();

export const isVisible = (services: Services, viewer: string, { ownerId }: Event): boolean =>
  canSee(services, viewer, ownerId);

export function findEvent(services: Services, viewer: string, id: string): Event {
  const event = services.tables.events.get(id);
  if (!event || !isVisible(services, viewer, event))
    throw new Refusal(404, 'event_not_found', ({ refusals }) => refusals.eventGone);
  return event;
}

/** The event for one rider, with its current numbers and the rider's own reservation. */
export const eventFor = (services: Services, viewer: string, event: Event): Event => ({
  ...withNulls(event, ['kickstandsUpDate']),
  mediaGallery:
    event.mediaGallery &&
    galleryFor(viewer === event.ownerId, event.mediaGallery, { since: event.createdAt, now: services.now() }),
  authorName: authorOf(services, event.ownerId).authorName,
  rsvpStatus: reservationOf(services, viewer, event.id),
  status:
    event.status === EventStatus.ACTIVE && !isOpen(services, event) ? EventStatus.COMPLETED : event.status,
});
