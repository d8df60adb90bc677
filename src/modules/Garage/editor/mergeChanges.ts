import { UploadStatus } from '@/model/entities';
import type { Product } from '@/model/records';
import { mergeGallery } from '@/shared/media/mergeGallery';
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
        // Failed photos are not shown in the form, and are removed.
        media: mergeGallery(
          galleryOf(initial),
          galleryOf(edited),
          mediaGallery.media.filter(({ uploadStatus }) => uploadStatus !== UploadStatus.failed),
        ),
      },
    }),
  };
}
