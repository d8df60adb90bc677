import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia, MediaMeta } from '@/model/records';
import { isVideo } from '@/shared/utilities/content';
import { filterRemoteFromLocal, filterSuccessfulRemote } from '../galleryItems';
import { transformLocalMediaToPostableMedia } from '../localMedia';
import { formatDeviceUri } from '../paths';

/** A picture or a video in an editor: an uploaded one or a picked file. */
export interface PreviewItem extends GalleryItem {
  /** The address to show it from; empty when it can't be shown. */
  readonly uri: string;
  /** Set for a picked file. */
  readonly isLocal?: true;
  /** The metadata. For picked files this includes the file's own fields. */
  readonly meta: MediaMeta & Partial<Omit<LocalMedia, 'key' | 'sort' | 'type'>>;
  /** In bytes, only for picked videos. */
  readonly size?: number;
}

/** The uploaded items of a record, followed by the picked files. */
export function toPreviewItems(
  mediaGallery: readonly GalleryItem[],
  localMedia: readonly LocalMedia[],
): readonly PreviewItem[] {
  const uploaded = mediaGallery.filter(filterSuccessfulRemote);
  return [...uploaded.map(fromUploaded), ...filterRemoteFromLocal(localMedia, uploaded).flatMap(fromPicked)];
}

/** Assumed for videos whose size the server doesn't send. */
const FULL_HD = { width: 1920, height: 1080 };

function fromUploaded(item: GalleryItem): PreviewItem {
  const { signedUrl, url, meta = {}, type } = item;
  const size =
    type === UploadTypes.image
      ? { width: meta.originalWidth, height: meta.originalHeight }
      : {
          width: meta.videoAttributes?.width ?? FULL_HD.width,
          height: meta.videoAttributes?.height ?? FULL_HD.height,
        };
  return { ...item, uri: signedUrl || url || '', meta: { ...meta, ...size } };
}

function fromPicked(file: LocalMedia): PreviewItem[] {
  const item = transformLocalMediaToPostableMedia(file);
  if (!item) return [];
  const isMovie = isVideo(file.mime);
  return [
    {
      ...item,
      type: isMovie ? UploadTypes.video : UploadTypes.image,
      uri: formatDeviceUri(file.path) ?? '',
      isLocal: true,
      meta: { ...file },
      uploadStatus: UploadStatus.succeeded,
      approvalStatus: MediaStatus.succeeded,
      ...(isMovie && { size: file.size ?? 0 }),
    },
  ];
}
