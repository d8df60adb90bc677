import { UploadStatus } from '@/model/entities';
import type { GalleryItem, Product } from '@/model/records';
import { nameOf } from '@/shared/media/galleryItems';
import { changedFields } from '@/shared/utilities/changedFields';
import { mediaOf } from '../photos';

/**
 * Puts what the rider has changed in a form into the product as it stands by now: uploads end while the form is open, and
 * other devices save too.
 */
export function carryOver<Kind extends Product>(begun: Kind, edited: Kind, now: Kind): Kind {
  const { mediaGallery: _, ...changes } = changedFields(edited, begun);
  const { mediaGallery } = now;
  return {
    ...now,
    ...changes,
    ...(mediaGallery && {
      mediaGallery: {
        ...mediaGallery,
        media: carryOverMedia(mediaOf(begun), mediaOf(edited), mediaGallery.media),
      },
    }),
  };
}

/**
 * New photos are not in the form's gallery: it can only lose some, or say something else of them. Those that failed are
 * not seen there, and go.
 */
const carryOverMedia = (
  begun: readonly GalleryItem[],
  edited: readonly GalleryItem[],
  now: readonly GalleryItem[],
): readonly GalleryItem[] =>
  now.flatMap((item) => {
    // The server may have given it another key meanwhile.
    const isSame = (other: GalleryItem) => nameOf(other) === nameOf(item);
    const [before, after] = [begun.find(isSame), edited.find(isSame)];
    if (item.uploadStatus === UploadStatus.failed) return [];
    if (!before) return [item];
    return after ? [{ ...item, ...changedFields(after, before) }] : [];
  });
