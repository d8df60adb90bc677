import { UploadStatus } from '@/model/entities';
import type { Event, GalleryItem, LocalMedia } from '@/model/records';
import { fileNameOf, isCopyOf } from '@/shared/media/galleryItems';

/**
 * The rider's changes to an event's pictures. Pictures are identified by the last part of their keys, which stays the
 * same during an upload.
 */
export interface PictureChanges {
  /** The removed pictures. */
  readonly removed: readonly string[];
  /** The cover picture. Empty for no cover, `null` if the rider has not changed it. */
  readonly cover: string | null;
}

/** The pictures that are uploaded or still uploading. */
export const mediaOf = ({ mediaGallery }: Pick<Event, 'mediaGallery'>): readonly GalleryItem[] =>
  mediaGallery?.media?.filter(({ uploadStatus }) => uploadStatus !== UploadStatus.failed) ?? [];

/** Applies the rider's changes to pictures, whether they are uploaded or not. */
export const applyPictureChanges = <Item extends Pick<GalleryItem, 'key' | 'featured'>>(
  items: readonly Item[],
  { removed, cover }: PictureChanges,
): readonly Item[] =>
  items
    .filter((item) => !removed.includes(fileNameOf(item)))
    .map((item) => (cover === null ? item : { ...item, featured: fileNameOf(item) === cover }));

/** The event's local pictures that the server doesn't have yet. */
export const unsentOf = ({ localMedia = [], mediaGallery }: Event): readonly LocalMedia[] =>
  localMedia.filter(
    (file) =>
      !mediaOf({ mediaGallery }).some(
        (item) => isCopyOf(item, file) && item.uploadStatus === UploadStatus.succeeded,
      ),
  );
