import shortId from '@/api/shortId';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia, MediaMeta } from '@/model/records';
import { isVideo } from '@/shared/utilities/content';
import { extensionOf } from './paths';

/** A file as it is picked, before it has a place in a gallery. */
export type PickedFile = Omit<LocalMedia, 'key' | 'sort' | 'type'>;

/** Gives picked files their keys and, in their order, their places in a gallery. */
export const toLocalMedia = (
  files: readonly PickedFile[],
  type: UploadTypes,
  firstSort = 0,
): readonly LocalMedia[] =>
  files.map((file, index) => ({ ...file, sort: firstSort + index, key: shortId(), type }));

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

/** What a post's save says of its first file. */
export interface MediaUploadInfo {
  readonly mediaType: UploadTypes;
  readonly mimeType: string;
  readonly path: string;
  readonly meta: MediaMeta;
  readonly uploadStatus: UploadStatus;
}

/** Nothing without a file. Throws when it is of no known kind. */
export function getMediaUploadInfo([first]: readonly LocalMedia[] = []): MediaUploadInfo | undefined {
  if (!first?.path) return undefined;
  const mimeType = getMediaMime(first);
  return {
    mediaType: isVideo(mimeType) ? UploadTypes.video : UploadTypes.image,
    mimeType,
    path: first.path,
    meta: { originalWidth: first.width, originalHeight: first.height },
    uploadStatus: UploadStatus.pending,
  };
}

/** The MIME type of a picked file: not every picker tells it, but then its name does. */
export function getMediaMime({ path, mime }: Pick<LocalMedia, 'path' | 'mime'>): string {
  const type = mime || mimeTypes.get(extensionOf(path));
  if (!type) throw new Error('Media has neither a mime type nor a recognizable file extension');
  return type;
}

/** For a file whose path has none, as in browsers. */
export function extensionFor(mime: string): string {
  const type = mime.toLowerCase();
  return [...mimeTypes].find(([, known]) => known === type)?.[0] ?? type.replace(/.*\//, '');
}

/** The pictures and videos that phones have. Of several extensions for a type, the usual one comes first. */
const mimeTypes: ReadonlyMap<string, string> = new Map([
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['png', 'image/png'],
  ['gif', 'image/gif'],
  ['webp', 'image/webp'],
  ['heic', 'image/heic'],
  ['heif', 'image/heif'],
  ['avif', 'image/avif'],
  ['bmp', 'image/bmp'],
  ['tif', 'image/tiff'],
  ['tiff', 'image/tiff'],
  ['mp4', 'video/mp4'],
  ['m4v', 'video/x-m4v'],
  ['mov', 'video/quicktime'],
  ['qt', 'video/quicktime'],
  ['3gp', 'video/3gpp'],
  ['3g2', 'video/3gpp2'],
  ['webm', 'video/webm'],
  ['mkv', 'video/x-matroska'],
  ['avi', 'video/x-msvideo'],
  ['mpg', 'video/mpeg'],
  ['mpeg', 'video/mpeg'],
]);
