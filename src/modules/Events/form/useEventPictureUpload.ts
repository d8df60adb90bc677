import { updateEvent } from '@/api/events';
import { sendInOrder } from '@/api/sendInOrder';
import { ignoreSessionEnded } from '@/core/sessionEnded';
import { DomainObjects, UploadStatus } from '@/model/entities';
import type { Event, GalleryItem, MediaGallery } from '@/model/records';
import { filterSuccessfulRemote, isCopyOf } from '@/shared/media/galleryItems';
import { queueGallerySave } from '@/shared/media/galleryQueue';
import type { PreparedGallery } from '@/shared/media/uploadGallery';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useUploadAfterSave } from '@/shared/media/useUploadAfterSave';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { keepSaved } from '@/shared/utilities/keepSaved';
import { actionCreators as events, getEvent } from '@/store/domain/events';
import { draftKey } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import { createForm, draftName } from './eventForm';
import { mediaOf, unsentOf } from './eventPictures';

/**
 * Returns a function that uploads the new pictures of a saved event, also after the form has closed. This device shows
 * them meanwhile. Pictures that could not be uploaded stay in the event's form for a retry.
 */
export function useEventPictureUpload() {
  const riderId = useMyProfileId();
  const store = useAppStore();
  const uploadGallery = useGalleryUpload();
  const uploadAfterSave = useUploadAfterSave();

  async function sendPictures(id: string): Promise<void> {
    /** The current event: the rider may change it during the upload. */
    const getCurrentEvent = () => getEvent(store.getState(), id) as Event;
    const files = unsentOf(getCurrentEvent());
    if (files.length === 0) return;
    const isNew = (item: Pick<GalleryItem, 'key'>) => files.some((file) => isCopyOf(item, file));
    const getOtherMedia = () => mediaOf(getCurrentEvent()).filter((item) => !isNew(item));
    const setFailed = (hasFailed: boolean) => {
      const localMedia = getCurrentEvent().localMedia?.map((file) =>
        isNew(file) ? { ...file, hasFailed } : file,
      );
      store.dispatch(events.updateEvent({ id, localMedia }));
    };

    /** A save of the event during the upload sends its whole gallery, which has to contain the pending pictures. */
    async function showPending({ mediaGallery }: PreparedGallery): Promise<void> {
      const media = [...getOtherMedia(), ...mediaGallery.media];
      store.dispatch(events.updateEvent({ id, mediaGallery: { ...mediaGallery, media } }));
    }

    async function saveGallery(gallery: MediaGallery): Promise<void> {
      const { localMedia = [] } = getCurrentEvent();
      const uploaded = gallery.media.flatMap((item) => {
        const file = localMedia.find((local) => isCopyOf(item, local));
        if (!file || item.uploadStatus === UploadStatus.failed) return [];
        const stored = mediaOf(getCurrentEvent()).find((other) => other.key === item.key);
        // A picture that the server has already processed keeps its address.
        return [stored && filterSuccessfulRemote(stored) ? stored : { ...item, featured: file.featured }];
      });
      const mediaGallery = { ...gallery, media: [...getOtherMedia(), ...uploaded] };
      await updateEvent(id, { mediaGallery, sendUpdateNotification: false });
      keepSaved<Event>(id, { mediaGallery: { media: getOtherMedia() } }, { mediaGallery });
      store.dispatch(events.updateEvent({ id, mediaGallery }));
    }

    setFailed(false);
    const form = createForm(getCurrentEvent(), undefined);
    const unsent = await uploadAfterSave({
      files,
      form: {
        key: draftKey(riderId, draftName(id)),
        draft: { basis: { ...form, localMedia: [] }, form },
      },
      isStillNeeded: ({ key }) => unsentOf(getCurrentEvent()).some((file) => file.key === key),
      async upload() {
        const owner = { id, type: DomainObjects.Event, data: {} };
        const gallery = await uploadGallery(files, owner, showPending);
        await queueGallerySave(id, () => saveGallery(gallery));
        return gallery;
      },
    });
    if (unsent.length > 0) setFailed(true);
  }

  // One upload after the other, so that the second does not send the files of the first again.
  return (id: string): Promise<void> =>
    sendInOrder(`pictures of event ${id}`, () => sendPictures(id)).catch(ignoreSessionEnded);
}
