/*
 * Answers, from the reservations table and the clock, whether a rider takes part in an event and
 * whether it has ended.
 */
import { ReservationStatus } from '../../src/model/entities';
import type { Event } from '../../src/model/records';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';

export const reservationOf = ({ tables }: Services, rider: string, event: string): ReservationStatus | null =>
  tables.reservations.get(relationId(rider, event))?.status ?? null;

/** Whether a rider attends an event. The organiser does so without a reservation. */
export function attends(services: Services, rider: string, { id, ownerId }: Event): boolean {
  const reservation = reservationOf(services, rider, id);
  // Every status except `DECLINED` counts as attending.
  return ownerId === rider || (reservation !== null && reservation !== ReservationStatus.DECLINED);
}

/**
 * An event that ends exactly now is already over.
 */
export const isOver = ({ now }: Services, { endDate }: Event): boolean => endDate <= now();
