import type { ReservationStatus } from '../entities';

/** A rider's answer to an event. A new one takes the place of the old one. */
export interface Reservation {
  readonly eventId: string;
  readonly profileId: string;
  readonly status: ReservationStatus;
  readonly createdAt: number;
}
