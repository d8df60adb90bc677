import { updateEvent } from '@/api/events';
import { sendInOrder } from '@/api/sendInOrder';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { DomainObjects, UploadStatus } from '@/model/entities';
import type { Event, GalleryItem } from '@/model/records';
import { filterSuccessfulRemote, nameOf } from '@/shared/media/galleryItems';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { actionCreators as events, getEvent } from '@/store/domain/events';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import { beginForm, draftName } from './eventForm';
import { changeInTurn, mediaOf, unsentOf } from './eventPictures';

/**
 * Gives what sends the new pictures of a saved event, whatever screen is open by then. On this device they show all the
 * while. Those that don't arrive wait in the event's form for another try.
 */
export function usePhotoUpload() {
  const { _id: riderId } = useMyProfile();
  const store = useAppStore();
  const upload = useGalleryUpload();
  const notificationBar = useNotificationBar();

  async function sendPhotos(id: string): Promise<void> {
    /** The rider goes on meanwhile, and may change the event. */
    const find = () => getEvent(store.getState(), id) as Event;
    const files = unsentOf(find());
    if (files.length === 0) return;
    const isNew = (item: Pick<GalleryItem, 'key'>) => files.some(({ key }) => key === nameOf(item));
    /** Says of the files whether they failed. */
    const mark = (hasFailed: boolean) => {
      const localMedia = find().localMedia?.map((file) => (isNew(file) ? { ...file, hasFailed } : file));
      store.dispatch(events.updateEvent({ id, localMedia }));
    };
    const others = () => mediaOf(find()).filter((item) => !isNew(item));

    mark(false);
    // For the next run, should this one end before the upload.
    const form = beginForm(find(), undefined);
    const draft = { basis: { ...form, localMedia: [] }, form };
    const key = draftKey(riderId, draftName(id));
    store.dispatch(drafts.keepDraft(key, draft));

    try {
      const gallery = await upload(files, { id, type: DomainObjects.Event, data: {} }, async (prepared) => {
        // Who saves the event now must not make the server forget that they are coming.
        const { mediaGallery } = prepared;
        store.dispatch(
          events.updateEvent({
            id,
            mediaGallery: { ...mediaGallery, media: [...others(), ...mediaGallery.media] },
          }),
        );
      });
      await changeInTurn(id, async () => {
        const { localMedia = [] } = find();
        const arrived = gallery.media.flatMap((item) => {
          const file = localMedia.find(({ key }) => key === nameOf(item));
          if (!file || item.uploadStatus === UploadStatus.failed) return [];
          const known = mediaOf(find()).find((other) => other.key === item.key);
          return [known && filterSuccessfulRemote(known) ? known : { ...item, featured: file.featured }];
        });
        const mediaGallery = { ...gallery, media: [...others(), ...arrived] };
        await updateEvent(id, { mediaGallery, sendUpdateNotification: false });
        store.dispatch(events.updateEvent({ id, mediaGallery }));
      });
    } catch (error) {
      // Any other is logged already, and told below.
      if (error instanceof SessionEnded) throw error;
    }
    if (unsentOf(find()).some(isNew)) {
      mark(true);
      notificationBar.error(I18n.t('client.clubs.addEditClubScreen.imageUploadError'));
    } else if (store.getState().drafts[key] === draft) {
      // Otherwise the rider has gone on with it.
      store.dispatch(drafts.dropDraft(key));
    }
  }

  return async (id: string): Promise<void> => {
    try {
      // One upload after the other: what the first has sent is not sent again.
      await sendInOrder(`photos of event ${id}`, () => sendPhotos(id));
    } catch (error) {
      // The rider has signed out, and the pictures go on without them.
      if (!(error instanceof SessionEnded)) throw error;
    }
  };
}
