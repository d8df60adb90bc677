import { MediaStatus, UploadStatus } from '@/model/entities';
import type { Bike, GalleryItem } from '@/model/records';
import { filterSuccessfulRemote, getGalleryItemImage } from '@/shared/media/galleryItems';

/** A bike's photos. Its owner sees also those that are on their way, and those that nobody else may see. */
export const photosFor = ({ mediaGallery }: Bike, isOwner: boolean): readonly GalleryItem[] =>
  (mediaGallery?.media ?? []).filter(
    (photo) =>
      photo && (isOwner ? getGalleryItemImage(photo) || !hasFailed(photo) : filterSuccessfulRemote(photo)),
  );

export const countPhotos = (photos: readonly GalleryItem[]) =>
  photos.filter((photo) => !hasFailed(photo)).length;

export const hasFailed = ({ approvalStatus, uploadStatus }: GalleryItem) =>
  uploadStatus === UploadStatus.failed ||
  approvalStatus === MediaStatus.failed ||
  approvalStatus === MediaStatus.noResponse;

/** The photos of each row: two beside each other, then a large one. */
export function toRows(photos: readonly GalleryItem[]): readonly (readonly GalleryItem[])[] {
  const rows: GalleryItem[][] = [];
  for (let next = 0; next < photos.length; next += rows.length % 2 ? 2 : 1)
    rows.push(photos.slice(next, next + (rows.length % 2 ? 1 : 2)));
  return rows;
}
