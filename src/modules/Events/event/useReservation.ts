/*
 * Opens a menu with the reservation statuses and sends the chosen one as an optimistic update. A
 * choice goes from the menu's handler to `reserve`, which drops an unchanged status, and from
 * there through `send` to the API.
 */
import { createReservation } from '@/api/events';
import { I18n } from '@/localization';
import { ReservationStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { type OptimisticUpdate, useOptimisticUpdate } from '@/store/optimisticUpdate';
import { ignoreIfDone, reservationOf } from '../optimisticUpdates';

/**
 * The menu goes through all values of `ReservationStatus`, so a new status needs a text here too.
 */
const optionTexts = {
  [ReservationStatus.ACCEPTED]: 'client.events.actionSheet.going',
  [ReservationStatus.INTERESTED]: 'client.events.actionSheet.maybe',
  [ReservationStatus.DECLINED]: 'client.events.actionSheet.declined',
} as const;

/** Returns a function that opens a menu to choose the rider's reservation, which is then sent. */
export function useReservation(event: Event): () => void {
  const update = useOptimisticUpdate();
  async function reserve(status: ReservationStatus): Promise<void> {
    // Choosing the current status again sends no request; it doesn't withdraw the reservation.
    if (status === event.rsvpStatus) return;
    await update(reservationUpdate(event), status, I18n.t('client.errors.general'));
  }
  return () =>
    void openDynamicActionSheet({
      options: Object.values(ReservationStatus).map((status) => ({
        display: I18n.t(optionTexts[status]),
        handler: () => void reserve(status),
      })),
    });
}

const reservationUpdate = (event: Event): OptimisticUpdate<ReservationStatus | null> => ({
  ...reservationOf(event.id),
  // The type of the update allows null, but there is no request for it: null is returned as it is.
  send: async (status) =>
    status &&
    ignoreIfDone(createReservation(event, status), event.id, ({ rsvpStatus }) => rsvpStatus === status),
});
