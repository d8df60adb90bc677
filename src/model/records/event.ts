import type { EventStatus, ReservationStatus } from '../entities';
import type { LocalMedia, MediaGallery } from './gallery';
import type { Location } from './location';

/** A ride-out, a meeting or a rally to which riders can say yes. Times are milliseconds since 1970. */
export interface Event {
  /** The id of the command that made the event. */
  readonly id: string;
  readonly title: string;
  readonly description: string;
  /** When riders meet. */
  readonly startDate: number;
  readonly endDate: number;
  /** When they ride off. */
  readonly kickstandsUpDate?: number;
  readonly createdAt: number;
  readonly status: EventStatus;
  /** The organiser. */
  readonly ownerId: string;
  readonly authorName: string;
  readonly location: Location;
  readonly mediaGallery?: MediaGallery;
  /** The signed-in rider's reservation; `null` without one. */
  readonly rsvpStatus: ReservationStatus | null;
  readonly rsvpCount: Readonly<Record<ReservationStatus, number>>;
  readonly commentCount: number;
  /** On this device only: the server has it no more, or not for this rider. */
  readonly isDeleted?: boolean;
  /** On this device only: pictures that are not uploaded yet. */
  readonly localMedia?: readonly LocalMedia[];
}

/** The fields of an event that its form edits. The server sets all others. */
export type EditableEvent = Pick<
  Event,
  'title' | 'description' | 'location' | 'startDate' | 'endDate' | 'kickstandsUpDate'
>;

/** What the organiser sends to make or change an event. */
export interface EventChanges
  extends Partial<
    Omit<Event, 'kickstandsUpDate' | 'rsvpStatus' | 'rsvpCount' | 'commentCount' | 'localMedia'>
  > {
  /** `null` removes it, while a missing field leaves it as it is. */
  readonly kickstandsUpDate?: number | null;
  /** Whether the riders with a reservation are notified. */
  readonly sendUpdateNotification?: boolean;
}
