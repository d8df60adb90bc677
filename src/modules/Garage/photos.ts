import { MediaStatus, UploadStatus } from '@/model/entities';
import type { GalleryItem, Product } from '@/model/records';
import { filterSuccessfulRemote, getGalleryItemImage } from '@/shared/media/galleryItems';

export const galleryOf = ({ mediaGallery }: Product): readonly GalleryItem[] => mediaGallery?.media ?? [];

/** The photos of a product that a rider may see. The owner also sees those that are uploading or were not approved. */
export const getVisiblePhotos = (product: Product, isMine: boolean): readonly GalleryItem[] =>
  galleryOf(product).filter(
    (photo) =>
      photo && (isMine ? getGalleryItemImage(photo) || !hasFailed(photo) : filterSuccessfulRemote(photo)),
  );

export const countPhotos = (photos: readonly GalleryItem[]) =>
  photos.filter((photo) => !hasFailed(photo)).length;

/** Whether the photo is still being uploaded, or processed by the server. */
export const isProcessing = (photo: GalleryItem) => !photo.resolvedAt && !hasFailed(photo);

const hasFailed = ({ approvalStatus, uploadStatus }: GalleryItem) =>
  uploadStatus === UploadStatus.failed ||
  approvalStatus === MediaStatus.failed ||
  approvalStatus === MediaStatus.noResponse;
