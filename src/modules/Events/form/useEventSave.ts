import { createEvent, updateEvent } from '@/api/events';
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { actionCreators as events } from '@/store/domain/events';
import { useAppDispatch } from '@/store/hooks';
import { type EventForm, toChanges } from './eventForm';
import { arrange, mediaOf } from './eventPictures';

/**
 * Gives what saves the form of an event, without its new pictures: those follow, but show at once. `event` is the edited
 * one as it stands by now. Rejects when the server has not taken it.
 */
export function useEventSave(event: Event | undefined) {
  const rider = useMyProfile();
  const dispatch = useAppDispatch();

  return async (form: EventForm, sendUpdateNotification: boolean): Promise<void> => {
    const { id } = form;
    const changes = { ...toChanges(form, rider), sendUpdateNotification };
    if (event) {
      const media = arrange(mediaOf(event), form);
      const mediaGallery = mediaOf(event).length > 0 ? { ...event.mediaGallery, media } : undefined;
      await updateEvent(id, { ...changes, ...(mediaGallery && { mediaGallery }) });
      dispatch(events.updateEvent({ ...toStored(form, changes), ...(mediaGallery && { mediaGallery }) }));
      return;
    }
    await createEvent(changes, id);
    // What it has taken before it does not take again.
    if (form.wasTried) await updateEvent(id, changes);
    dispatch(
      events.updateEvent({
        ...toStored(form, changes),
        ownerId: rider._id,
        status: EventStatus.ACTIVE,
        createdAt: Date.now(),
      }),
    );
  };
}

function toStored(form: EventForm, { sendUpdateNotification: _, ...changes }: ReturnType<typeof toChanges>) {
  return {
    ...changes,
    id: form.id,
    // A time that was taken back is not among the changes.
    kickstandsUpDate: form.kickstandsUpDate ?? undefined,
    localMedia: arrange(form.localMedia, form),
  };
}
