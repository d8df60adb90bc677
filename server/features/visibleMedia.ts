import { MediaStatus, PublishingStatus, UploadStatus } from '../../src/model/entities';
import type { MediaGallery, Product } from '../../src/model/records';
import type { StoredProduct } from '../core/tables';

/** How long an upload may take. After that it counts as failed, and no longer delays publishing. */
export const UPLOAD_TIMEOUT_MS = 10 * 60_000;

/**
 * A gallery as its owner or another rider sees it. Others see the files that have arrived. The owner also sees
 * uploads, as failed after `UPLOAD_TIMEOUT_MS`. `since` is the start time for files without one.
 */
export function galleryFor(
  isOwner: boolean,
  gallery: MediaGallery,
  { since = 0, now }: { readonly since?: number; readonly now: number },
): MediaGallery {
  const { pending, failed } = UploadStatus;
  const media = gallery.media.map((item) =>
    item.uploadStatus === pending && now - (item.createdAt ?? since) > UPLOAD_TIMEOUT_MS
      ? { ...item, uploadStatus: failed, approvalStatus: MediaStatus.failed }
      : item,
  );
  const isComplete = !isOwner || media.every(({ uploadStatus }) => uploadStatus !== pending);
  return {
    ...gallery,
    media: isOwner ? media : media.filter(({ url }) => url !== null),
    publishingStatus: isComplete ? PublishingStatus.PUBLISHED : gallery.publishingStatus,
  };
}

/** A garage product with the photos that `viewer` may see. */
export const productFor = (viewer: string, { product, turs }: StoredProduct, now: number): Product => ({
  ...product,
  isDeleted: false,
  ...(product.mediaGallery && {
    mediaGallery: galleryFor(viewer === turs.owner, product.mediaGallery, { now }),
  }),
});
