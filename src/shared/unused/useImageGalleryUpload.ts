import { UploadTypes } from '@/model/entities';
import type { MediaGallery } from '@/model/records';
import { type PickedFile, toLocalMedia } from '@/shared/media/localMedia';
import {
  type GalleryOwner,
  handleGalleryUpload,
  type OnPrepared,
  type OnProgress,
} from '@/shared/media/uploadGallery';
import { useUploadProgress } from '@/shared/media/useUploadProgress';

/** Returns a function that uploads picked pictures to a gallery, with its progress in the notification bar. */
export function useImageGalleryUpload() {
  const showUpload = useUploadProgress();
  return (
    pictures: readonly PickedFile[],
    owner: GalleryOwner,
    onPrepared?: OnPrepared,
  ): Promise<MediaGallery> =>
    showUpload(pictures[0]?.path, (report) =>
      handleImageGalleryUpload(pictures, owner, onPrepared, (percentage, index) =>
        report(percentage, pictures[index]?.path),
      ),
    );
}

/** Uploads picked pictures in their order. */
export function handleImageGalleryUpload(
  pictures: readonly PickedFile[],
  owner: GalleryOwner,
  onPrepared?: OnPrepared,
  onProgress?: OnProgress,
): Promise<MediaGallery> {
  return handleGalleryUpload(toLocalMedia(pictures, UploadTypes.image), owner, onPrepared, onProgress);
}
