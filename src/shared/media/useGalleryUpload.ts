import { UploadTypes } from '@/model/entities';
import type { LocalMedia, MediaGallery } from '@/model/records';
import { type GalleryOwner, handleGalleryUpload, type OnPrepared } from './uploadGallery';
import { useUploadProgress } from './useUploadProgress';

/** Returns a function that uploads pictures and videos to a gallery, with its progress in the notification bar. */
export function useGalleryUpload() {
  const showUpload = useUploadProgress();
  return (
    media: readonly LocalMedia[],
    owner: GalleryOwner,
    onPrepared?: OnPrepared,
  ): Promise<MediaGallery> =>
    showUpload(thumbnailOf(media[0]), (report) =>
      handleGalleryUpload(media, owner, onPrepared, (percentage, index) =>
        report(percentage, thumbnailOf(media[index])),
      ),
    );
}

const thumbnailOf = (file: LocalMedia | undefined) => (file?.type === UploadTypes.image ? file.path : '');
