import { updateEvent } from '@/api/events';
import { sendInOrder } from '@/api/sendInOrder';
import { ignoreSessionEnded } from '@/core/sessionEnded';
import { DomainObjects, UploadStatus } from '@/model/entities';
import type { Event, GalleryItem, MediaGallery } from '@/model/records';
import { filterSuccessfulRemote, isCopyOf } from '@/shared/media/galleryItems';
import type { PreparedGallery } from '@/shared/media/uploadGallery';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useUploadAfterSave } from '@/shared/media/useUploadAfterSave';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { actionCreators as events, getEvent } from '@/store/domain/events';
import { draftKey } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import { beginForm, draftName } from './eventForm';
import { mediaOf, queueGalleryChange, unsentOf } from './eventPictures';

/**
 * Returns a function that uploads the new pictures of a saved event, also after the form has closed. This device shows
 * them meanwhile. Pictures that don't arrive wait in the event's form for a retry.
 */
export function useEventPhotoUpload() {
  const { _id: riderId } = useMyProfile();
  const store = useAppStore();
  const uploadGallery = useGalleryUpload();
  const uploadAfterSave = useUploadAfterSave();

  async function sendPhotos(id: string): Promise<void> {
    /** The current event: the rider may change it during the upload. */
    const find = () => getEvent(store.getState(), id) as Event;
    const files = unsentOf(find());
    if (files.length === 0) return;
    const isNew = (item: Pick<GalleryItem, 'key'>) => files.some((file) => isCopyOf(item, file));
    const others = () => mediaOf(find()).filter((item) => !isNew(item));
    const mark = (hasFailed: boolean) => {
      const localMedia = find().localMedia?.map((file) => (isNew(file) ? { ...file, hasFailed } : file));
      store.dispatch(events.updateEvent({ id, localMedia }));
    };

    /** A save of the event during the upload sends its whole gallery, which has to contain the coming pictures. */
    async function showPending({ mediaGallery }: PreparedGallery): Promise<void> {
      const media = [...others(), ...mediaGallery.media];
      store.dispatch(events.updateEvent({ id, mediaGallery: { ...mediaGallery, media } }));
    }

    async function saveGallery(gallery: MediaGallery): Promise<void> {
      const { localMedia = [] } = find();
      const arrived = gallery.media.flatMap((item) => {
        const file = localMedia.find((local) => isCopyOf(item, local));
        if (!file || item.uploadStatus === UploadStatus.failed) return [];
        const known = mediaOf(find()).find((other) => other.key === item.key);
        return [known && filterSuccessfulRemote(known) ? known : { ...item, featured: file.featured }];
      });
      const mediaGallery = { ...gallery, media: [...others(), ...arrived] };
      await updateEvent(id, { mediaGallery, sendUpdateNotification: false });
      store.dispatch(events.updateEvent({ id, mediaGallery }));
    }

    mark(false);
    const form = beginForm(find(), undefined);
    const unsent = await uploadAfterSave({
      files,
      form: {
        key: draftKey(riderId, draftName(id)),
        draft: { basis: { ...form, localMedia: [] }, form },
      },
      isStillNeeded: ({ key }) => unsentOf(find()).some((file) => file.key === key),
      async upload() {
        const owner = { id, type: DomainObjects.Event, data: {} };
        const gallery = await uploadGallery(files, owner, showPending);
        await queueGalleryChange(id, () => saveGallery(gallery));
        return gallery;
      },
    });
    if (unsent.length > 0) mark(true);
  }

  // One upload after the other, so that the second does not send the files of the first again.
  return (id: string): Promise<void> =>
    sendInOrder(`photos of event ${id}`, () => sendPhotos(id)).catch(ignoreSessionEnded);
}
