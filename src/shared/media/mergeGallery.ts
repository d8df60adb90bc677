import type { GalleryItem, MediaDetails } from '@/model/records';
import { changedFields } from '../utilities/changedFields';
import { fileNameOf } from './galleryItems';

type Items = readonly GalleryItem[];

/**
 * Applies what a rider has changed in a gallery, from `before` to `after`, to another version of it, in which uploads
 * may have finished or other devices may have added items.
 */
export function mergeGallery(before: Items, after: Items, other: Items): Items {
  const merged = other.flatMap((item) => {
    const [old, changed] = [findCopy(before, item), findCopy(after, item)];
    if (!old) return [item];
    return changed ? [{ ...item, ...changedFields(detailsOf(changed), detailsOf(old)) }] : [];
  });
  const added = after.filter((item) => !findCopy(before, item) && !findCopy(other, item));
  return [...merged, ...added];
}

/** Finds the same file: the server may have changed its key. */
const findCopy = (items: Items, item: GalleryItem): GalleryItem | undefined =>
  items.find((other) => fileNameOf(other) === fileNameOf(item));

const detailsOf = ({ sort, featured, caption }: GalleryItem): MediaDetails => ({ sort, featured, caption });
