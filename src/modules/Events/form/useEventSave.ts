import { createEvent, updateEvent } from '@/api/events';
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { actionCreators as events } from '@/store/domain/events';
import { useAppDispatch } from '@/store/hooks';
import { type EventForm, toChanges } from './eventForm';
import { arrange, mediaOf } from './eventPictures';

/** Only this device has the new pictures: the event stays in its store when the map lets go of it. */
const HOLDER = 'saved events';

/**
 * Gives what saves the form of an event, without its new pictures: those follow, but show at once. `event` is the edited
 * one as it stands by now. Rejects when the server has not taken it.
 */
export function useEventSave(event: Event | undefined) {
  const rider = useMyProfile();
  const dispatch = useAppDispatch();

  const show = (changes: Partial<Event> & Pick<Event, 'id'>) =>
    dispatch(events.updateEvents({ [changes.id]: changes }, HOLDER));

  return async (form: EventForm, sendUpdateNotification: boolean): Promise<void> => {
    const { id } = form;
    const changes = { ...toChanges(form, rider), sendUpdateNotification };
    if (event) {
      const media = mediaOf(event);
      const gallery = media.length > 0 && {
        mediaGallery: { ...event.mediaGallery, media: arrange(media, form) },
      };
      await updateEvent(id, { ...changes, ...gallery });
      show({ ...toStored(form, changes), ...gallery });
      return;
    }
    await createEvent(changes, id);
    // What it has taken before it does not take again.
    if (form.wasTried) await updateEvent(id, changes);
    const rest = { ownerId: rider._id, status: EventStatus.ACTIVE, createdAt: Date.now() };
    show({ ...toStored(form, changes), ...rest });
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
