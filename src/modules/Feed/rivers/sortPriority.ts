import type { EventRecommendation } from '@/api/events';
import { PublishingStatus, ReservationStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { DAY } from '@/shared/utilities/numbers';

/** An event of the river. A recommended event contains the reasons for that. */
export interface RiverEvent extends Event, Partial<Omit<EventRecommendation, 'source'>> {
  /** The highest comes first. */
  readonly sort: number;
}

/**
 * Scores an event once: one that starts in a day scores highest, and each minute before or after that costs a point. A
 * random part lets events with similar scores take turns.
 */
export function sortPriority(event: Omit<RiverEvent, 'sort'>): RiverEvent {
  const minutesOff = Math.abs(event.startDate - (Date.now() + DAY)) / 60_000;
  const sort =
    -minutesOff +
    (event.mediaGallery?.publishingStatus === PublishingStatus.PUBLISHED ? 2_500 : 0) +
    100 * (event.rsvpCount?.[ReservationStatus.ACCEPTED] ?? 0) +
    2_500 * (event.reasons?.length ?? 0) +
    1_000 * Math.random();
  return { ...event, sort };
}
