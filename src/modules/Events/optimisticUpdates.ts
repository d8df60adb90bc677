import { fetchEvent } from '@/api/events';
import { SessionEnded } from '@/core/sessionEnded';
import { EventStatus, type ReservationStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { actionCreators, getEvent } from '@/store/domain/events';
import type { OptimisticField } from '@/store/optimisticUpdate';
import { actionCreators as events } from './eventsSlice';

/** The rider's reservation for an event. */
export const reservationOf = (id: string): OptimisticField<ReservationStatus | null> => ({
  subject: `reservation:${id}`,
  read: (state) => getEvent(state, id).rsvpStatus,
  show: (status) => actionCreators.setRsvp(id, status),
});

/** Whether the organiser has cancelled an event. */
export const cancellationOf = (id: string): OptimisticField<boolean> => ({
  subject: `cancelled:${id}`,
  read: (state) => getEvent(state, id).status === EventStatus.CANCELLED,
  show: (isCancelled) =>
    isCancelled
      ? actionCreators.cancelEvent(id)
      : actionCreators.updateEvents({ [id]: { status: EventStatus.ACTIVE } }),
});

/** Whether the rider has invited somebody to an event. */
export const invitationTo = (id: string, riderId: string): OptimisticField<boolean> => ({
  subject: `invitation:${id}:${riderId}`,
  read: ({ events }) => events.invited[id]?.includes(riderId) ?? false,
  show: (isInvited) => events.setInvited(id, riderId, isInvited),
});

/**
 * Ignores the error of a command if the event is already in the intended state: an earlier attempt may have succeeded
 * although its response was lost.
 */
export async function ignoreIfDone(
  command: Promise<unknown>,
  eventId: string,
  isAlreadyDone: (event: Event) => boolean,
): Promise<void> {
  try {
    await command;
  } catch (error) {
    if (error instanceof SessionEnded) throw error;
    const { data } = await fetchEvent(eventId).catch(() => ({ data: undefined }));
    if (!data?.data || !isAlreadyDone(data.data)) throw error;
  }
}
