import { MediaStatus, PublishingStatus, UploadStatus } from '../../src/model/entities';
import type { MediaGallery, Product } from '../../src/model/records';
import type { StoredProduct } from '../core/tables';

/** How long new files are waited for. What has not arrived by then does not hold anything up any longer. */
export const PATIENCE_MS = 10 * 60_000;

/**
 * A gallery as its owner or somebody else sees it. Others see what has arrived, also while more is on its way. To the
 * owner, what has not come in all that time has failed. `since` stands for files that don't know when they were named.
 */
export function galleryFor(
  isOwner: boolean,
  gallery: MediaGallery,
  { since = 0, now }: { readonly since?: number; readonly now: number },
): MediaGallery {
  const { pending, failed } = UploadStatus;
  const media = gallery.media.map((item) =>
    item.uploadStatus === pending && now - (item.createdAt ?? since) > PATIENCE_MS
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

/** Something from a garage with the photos that `viewer` may see. */
export const productFor = (viewer: string, { product, turs }: StoredProduct, now: number): Product =>
  product.mediaGallery
    ? { ...product, mediaGallery: galleryFor(viewer === turs.owner, product.mediaGallery, { now }) }
    : product;
