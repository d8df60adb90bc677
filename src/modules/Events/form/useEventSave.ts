import { markAsUnconfirmed } from '@/api/command';
import { createEvent, updateEvent } from '@/api/events';
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { queueGallerySave } from '@/shared/media/galleryQueue';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { keepSaved } from '@/shared/utilities/keepSaved';
import { actionCreators as events, getEvent } from '@/store/domain/events';
import { useAppStore } from '@/store/hooks';
import { type EventForm, toChanges } from './eventForm';
import { applyPictureChanges, mediaOf } from './eventPictures';

/**
 * A subscriber that keeps saved events in the store when the map no longer needs them: only this device has their new
 * pictures.
 */
const SUBSCRIBER = 'saved events';

/**
 * Returns a function that saves the event form. New pictures are shown at once and uploaded afterwards. `event` is the
 * current state of an edited event. Rejects when the server has not accepted the event.
 */
export function useEventSave(event: Event | undefined) {
  const rider = useMyProfile();
  const store = useAppStore();

  const updateStore = (changes: Partial<Event> & Pick<Event, 'id'>) =>
    store.dispatch(events.updateEvents({ [changes.id]: changes }, SUBSCRIBER));

  return async (form: EventForm, sendUpdateNotification: boolean): Promise<void> => {
    const { id } = form;
    const changes = { ...toChanges(form, rider), sendUpdateNotification };
    if (event)
      return queueGallerySave(id, async () => {
        const stored = getEvent(store.getState(), id);
        const { mediaGallery, kickstandsUpDate } = stored.id ? stored : event;
        const media = mediaOf({ mediaGallery });
        const gallery = media.length > 0 && {
          mediaGallery: { ...mediaGallery, media: applyPictureChanges(media, form) },
        };
        const isDepartureRemoved = kickstandsUpDate && !form.kickstandsUpDate;
        await updateEvent(id, {
          ...changes,
          ...gallery,
          ...(isDepartureRemoved && { kickstandsUpDate: null }),
        });
        const saved = { ...toStored(form, changes), ...gallery };
        keepSaved<Event>(id, stored, saved);
        updateStore(saved);
      });
    // An earlier attempt may have created the event although its response was lost. Then `createEvent` changes nothing.
    if (form.wasTried) markAsUnconfirmed(id);
    await createEvent(changes, id);
    if (form.wasTried) await updateEvent(id, changes);
    const newEventFields = { ownerId: rider._id, status: EventStatus.ACTIVE, createdAt: Date.now() };
    updateStore({ ...toStored(form, changes), ...newEventFields });
  };
}

function toStored(form: EventForm, { sendUpdateNotification: _, ...changes }: ReturnType<typeof toChanges>) {
  return {
    ...changes,
    id: form.id,
    // A departure that was removed is missing in the changes.
    kickstandsUpDate: form.kickstandsUpDate ?? undefined,
    localMedia: applyPictureChanges(form.localMedia, form),
  };
}
