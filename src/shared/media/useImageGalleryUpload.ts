import type { MediaGallery } from '@/model/records';
import type { PickedFile } from './localMedia';
import { type GalleryOwner, handleImageGalleryUpload, type OnPrepared } from './uploadGallery';
import { useUploadProgress } from './useUploadProgress';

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
