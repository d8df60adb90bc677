import { sendEachInOrder } from '@/api/sendInOrder';
import { UploadStatus } from '@/model/entities';
import type { Event, GalleryItem, LocalMedia } from '@/model/records';
import { nameOf } from '@/shared/media/galleryItems';

/**
 * What the rider wants of an event's pictures. They are named by the last part of their keys, which an upload does not
 * change: it may end while the form is open.
 */
export interface PictureWishes {
  /** Those that were taken out. */
  readonly removed: readonly string[];
  /** The one that stands for the event, empty when none is to do so any more. `null` leaves it as it is. */
  readonly cover: string | null;
}

/**
 * For what sends the whole gallery of an event: the one that goes second has to begin with what the first has made of it.
 * Else pictures that were taken out come back, and others are sent again.
 */
export const changeInTurn = (eventId: string, change: () => Promise<void>): Promise<void> =>
  sendEachInOrder(`gallery of event ${eventId}`, change);

/** What has arrived, or is on its way. */
export const mediaOf = ({ mediaGallery }: Pick<Event, 'mediaGallery'>): readonly GalleryItem[] =>
  mediaGallery?.media?.filter(({ uploadStatus }) => uploadStatus !== UploadStatus.failed) ?? [];

/** Pictures, uploaded or not, as the rider wants them. */
export const arrange = <Item extends Pick<GalleryItem, 'key' | 'featured'>>(
  items: readonly Item[],
  { removed, cover }: PictureWishes,
): readonly Item[] =>
  items
    .filter((item) => !removed.includes(nameOf(item)))
    .map((item) => (cover === null ? item : { ...item, featured: nameOf(item) === cover }));

/** The event's pictures of which the server has no copy yet. */
export const unsentOf = ({ localMedia = [], mediaGallery }: Event): readonly LocalMedia[] =>
  localMedia.filter(
    (file) =>
      !mediaOf({ mediaGallery }).some(
        (item) => nameOf(item) === file.key && item.uploadStatus === UploadStatus.succeeded,
      ),
  );
