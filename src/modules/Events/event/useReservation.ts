import { createReservation } from '@/api/events';
import { I18n } from '@/localization';
import { ReservationStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { type OptimisticUpdate, useOptimisticUpdate } from '@/store/optimisticUpdate';
import { ignoreIfDone, reservationOf } from '../optimisticUpdates';

const optionTexts = {
  [ReservationStatus.ACCEPTED]: 'client.events.actionSheet.going',
  [ReservationStatus.INTERESTED]: 'client.events.actionSheet.maybe',
  [ReservationStatus.DECLINED]: 'client.events.actionSheet.declined',
} as const;

/** The reservations to choose from, in the order in which they are shown. */
export const listReservationOptions = () =>
  Object.values(ReservationStatus).map((status) => ({ status, label: I18n.t(optionTexts[status]) }));

/**
 * Returns a function that sends the rider's reservation, and one that opens a menu to choose it. `onRefused` is called
 * after an error, which the rider has seen: the event may be over or cancelled.
 */
export function useReservation(event: Event, onRefused: () => void) {
  const update = useOptimisticUpdate();
  async function reserve(status: ReservationStatus): Promise<void> {
    if (status === event.rsvpStatus) return;
    const isAccepted = await update(reservationUpdate(event), status, I18n.t('client.errors.general'));
    if (isAccepted === false) onRefused();
  }
  const openMenu = () =>
    void openDynamicActionSheet({
      title: I18n.t('client.events.rsvpButton'),
      options: listReservationOptions().map(({ status, label }) => ({
        display: label,
        handler: () => void reserve(status),
      })),
      cancelText: I18n.t('client.events.contextCloseText'),
    });
  return [reserve, openMenu] as const;
}

const reservationUpdate = (event: Event): OptimisticUpdate<ReservationStatus | null> => ({
  ...reservationOf(event.id),
  send: async (status) =>
    status &&
    ignoreIfDone(createReservation(event, status), event.id, ({ rsvpStatus }) => rsvpStatus === status),
});
