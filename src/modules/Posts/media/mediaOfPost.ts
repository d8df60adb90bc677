import { v1ApiUrl } from '@/api/urls';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { ClientMediaType, MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, Post } from '@/model/records';
import { isVideo } from '@/shared/utilities/content';

/** When a post's video starts by itself. */
export enum MediaAutoplayBehaviour {
  ON = 'on',
  OFF = 'off',
  IN_VIEWPORT = 'inViewport',
}

/**
 * A post stores its media in one of three forms: a gallery; one picture or video in `media`, with its `videos`; or the
 * addresses in `imageUrls`. A post whose gallery has a version never uses the older two. `localMedia` contains the
 * files that this device still has to upload.
 */

/** Decides how the post's media are shown; `null` when there is nothing to show. */
export function getMediaType({ localMedia, mediaGallery, media, imageUrls }: Post): ClientMediaType | null {
  const remote = mediaGallery?.media ?? [];
  // Not `filterRemoteFromLocal`: here the copy's key may also continue after the file's key.
  const local = (localMedia ?? []).filter(({ key }) => !remote.some((item) => item.key.includes(key)));
  const items = [...local, ...remote];
  if (items[0]) return items.length > 1 ? ClientMediaType.gallery : getTypeFromMedia(items[0]);
  if (mediaGallery?.version) return null;
  if (media?.type) {
    if (media.type === UploadTypes.image) return ClientMediaType.image;
    if (isVideo(media.type)) return ClientMediaType.video;
    logger.warn(`Unrecognized media format: ${media.type}`);
    return null;
  }
  return imageUrls?.length ? ClientMediaType.image : null;
}

function getTypeFromMedia({ type }: Pick<GalleryItem, 'type'>): ClientMediaType | null {
  if (type === UploadTypes.image) return ClientMediaType.image;
  if (type === UploadTypes.video) return ClientMediaType.video;
  logger.warn(`Unrecognized media gallery format: ${type satisfies never}`);
  return null;
}

/** The post's media as gallery items, whichever form they are stored in. */
export function getMediaGalleryFromPost(post: Post): readonly GalleryItem[] {
  const { mediaGallery, media, imageUrls, createdAt } = post;
  if (mediaGallery?.media?.length) return mediaGallery.media;
  if (mediaGallery?.version) return [];
  if (media) return [transformLegacyMedia(post)];
  const [url] = imageUrls ?? [];
  if (url === undefined) return [];
  return [
    {
      key: url,
      url,
      sort: 0,
      type: UploadTypes.image,
      uploadStatus: UploadStatus.succeeded,
      approvalStatus: MediaStatus.succeeded,
      createdAt,
    },
  ];
}

export function transformLegacyMedia(post: Post): GalleryItem {
  const { media, videos, imageUrls, createdAt } = post;
  const [video] = videos ?? [];
  const uploadStatus = media?.uploadStatus ?? UploadStatus.pending;
  return {
    ...media,
    type: media?.type as UploadTypes,
    url: resolveMediaUrl(post),
    sort: 0,
    key: video ? video.key : (imageUrls?.[0] ?? ''),
    uploadStatus,
    // Older records have no separate status for moderation.
    approvalStatus: uploadStatus as string as MediaStatus,
    createdAt,
    format: video ? video.format : null,
  };
}

/** The address of a picture or a video in a post without a gallery. */
export function resolveMediaUrl({ imageUrls, videos }: Pick<Post, 'imageUrls' | 'videos'>): string | null {
  if (imageUrls?.[0]) return imageUrls[0];
  const { DEFAULT_VIDEO_FORMAT } = configService.unsafeConfig();
  const video = videos?.find(({ format }) => format === DEFAULT_VIDEO_FORMAT);
  return video ? videoUrl(video.key) : null;
}

/** The address of a video's stream, or of its poster. */
export const videoUrl = (key: string): string =>
  `${v1ApiUrl}/videos/${key.split('/').map(encodeURIComponent).join('/')}`;
