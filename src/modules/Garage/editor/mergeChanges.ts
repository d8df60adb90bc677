import { UploadStatus } from '@/model/entities';
import type { GalleryItem, Product } from '@/model/records';
import { fileNameOf } from '@/shared/media/galleryItems';
import { changedFields } from '@/shared/utilities/changedFields';
import { galleryOf } from '../photos';

/**
 * Applies the rider's changes in a form to the current product, which may have changed since the form opened: uploads
 * finish, and other devices save too.
 */
export function mergeChanges<Kind extends Product>(initial: Kind, edited: Kind, current: Kind): Kind {
  const { mediaGallery: _, ...changes } = changedFields(edited, initial);
  const { mediaGallery } = current;
  return {
    ...current,
    ...changes,
    ...(mediaGallery && {
      mediaGallery: {
        ...mediaGallery,
        media: mergeMedia(galleryOf(initial), galleryOf(edited), mediaGallery.media),
      },
    }),
  };
}

/**
 * Merges galleries. The form's gallery has no new photos, so it can only remove or change photos. Failed photos are not
 * shown in the form, and are removed.
 */
const mergeMedia = (
  initial: readonly GalleryItem[],
  edited: readonly GalleryItem[],
  current: readonly GalleryItem[],
): readonly GalleryItem[] =>
  current.flatMap((item) => {
    // The server may have changed the photo's key meanwhile.
    const isSame = (other: GalleryItem) => fileNameOf(other) === fileNameOf(item);
    const [before, after] = [initial.find(isSame), edited.find(isSame)];
    if (item.uploadStatus === UploadStatus.failed) return [];
    if (!before) return [item];
    return after ? [{ ...item, ...changedFields(after, before) }] : [];
  });
