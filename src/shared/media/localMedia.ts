import { MediaStatus, UploadStatus } from '@/model/entities';
import type { GalleryItem, LocalMedia } from '@/model/records';

/** The gallery item that stands for a picked file until it is uploaded. Without a file there is none. */
export function transformLocalMediaToPostableMedia(media: LocalMedia): GalleryItem | null {
  const { path, key, type, sort, caption = '', width, height } = media;
  if (!path) return null;
  return {
    key,
    type,
    url: path,
    sort,
    caption,
    createdAt: Date.now(),
    uploadStatus: UploadStatus.pending,
    approvalStatus: MediaStatus.pending,
    meta: { originalWidth: width, originalHeight: height },
  };
}
