import shortId from '@/api/shortId';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia, MediaDetails, MediaMeta } from '@/model/records';
import { isVideo } from '@/shared/utilities/content';
import { extensionOf } from './paths';

/** A picked file that has no place in a gallery yet. */
export type PickedFile = Omit<LocalMedia, 'key' | 'sort' | 'type'>;

/** Adds keys and sort values to picked files, in their order. */
export const toLocalMedia = (
  files: readonly PickedFile[],
  type: UploadTypes,
  firstSort = 0,
): readonly LocalMedia[] =>
  files.map((file, index) => ({ ...file, sort: firstSort + index, key: shortId(), type }));

/**
 * Converts a picked file into the gallery item that represents it until it is uploaded. Returns null without a file.
 */
export function transformLocalMediaToPostableMedia(media: LocalMedia): GalleryItem | null {
  const { path, key, type, sort, caption = '', featured, width, height } = media;
  if (!path) return null;
  return {
    key,
    type,
    url: path,
    sort,
    caption,
    featured,
    createdAt: Date.now(),
    uploadStatus: UploadStatus.pending,
    approvalStatus: MediaStatus.pending,
    meta: { originalWidth: width, originalHeight: height },
  } satisfies GalleryItem & Record<keyof MediaDetails, unknown>;
}

/** The part of a post's save command that describes its first file. */
export interface MediaUploadInfo {
  readonly mediaType: UploadTypes;
  readonly mimeType: string;
  readonly path: string;
  readonly meta: MediaMeta;
  readonly uploadStatus: UploadStatus;
}

/** Returns undefined without a file. Throws when the file's type is unknown. */
export function getMediaUploadInfo([file]: readonly LocalMedia[] = []): MediaUploadInfo | undefined {
  if (!file?.path) return undefined;
  const mimeType = getMediaMime(file);
  return {
    mediaType: isVideo(mimeType) ? UploadTypes.video : UploadTypes.image,
    mimeType,
    path: file.path,
    meta: { originalWidth: file.width, originalHeight: file.height },
    uploadStatus: UploadStatus.pending,
  };
}

/** The MIME type of a picked file. Not every picker reports it; then the extension decides. */
export function getMediaMime({ path, mime }: Pick<LocalMedia, 'path' | 'mime'>): string {
  const type = mime || mimeTypes.get(extensionOf(path));
  if (!type) throw new Error('Media has neither a mime type nor a recognizable file extension');
  return type;
}

/** The extension for a file whose path has none, as in browsers. */
export function extensionFor(mime: string): string {
  const type = mime.toLowerCase();
  return [...mimeTypes].find(([, known]) => known === type)?.[0] ?? type.replace(/.*\//, '');
}

/** The usual formats on phones. If a type has several extensions, the most common one comes first. */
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
