import { v1ApiUrl } from '@/api/urls';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { ClientMediaType, MediaStatus, PostType, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, Post } from '@/model/records';
import { getPostShareableSettings } from '@/modules/Posts/postsSlice';
import { isVideo } from '@/shared/utilities/content';

/** How a post's video starts. */
export enum MediaAutoplayBehaviour {
  ON = 'on',
  OFF = 'off',
  IN_VIEWPORT = 'inViewport',
}

/*
 * Posts carry their pictures and videos in one of three forms: a gallery; one picture or video in `media`, with its
 * `videos`; or the addresses in `imageUrls`. A post with a gallery that has a version never falls back to the older two.
 * Beside them, `localMedia` holds what this device still has to send.
 */

/** How the post's pictures and videos are drawn; `null` when there is nothing to draw. */
export function getMediaType({ localMedia, mediaGallery, media, imageUrls }: Post): ClientMediaType | null {
  const remote = mediaGallery?.media ?? [];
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
  logger.warn(`Unrecognized media gallery format: ${type}`);
  return null;
}

/** The post's pictures and videos in today's form, whichever it has them in. */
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
    // Moderation had no word of its own.
    approvalStatus: uploadStatus as string as MediaStatus,
    createdAt,
    format: video ? video.format : null,
  };
}

/** The address of a picture or a video from before there were galleries. */
export function resolveMediaUrl({ imageUrls, videos }: Pick<Post, 'imageUrls' | 'videos'>): string | null {
  if (imageUrls?.[0]) return imageUrls[0];
  const { DEFAULT_VIDEO_FORMAT } = configService.unsafeConfig();
  const video = videos?.find(({ format }) => format === DEFAULT_VIDEO_FORMAT);
  return video ? videoUrl(video.key) : null;
}

/** Of a video's stream, or of a picture that stands for it. */
export const videoUrl = (key: string): string =>
  `${v1ApiUrl}/videos/${key.split('/').map(encodeURIComponent).join('/')}`;

/** Who a new post may be shown to, as a picker offers it: a rider's post has followers, any other has members. */
export function getShareableOptions(postType: PostType): { label: string; value: string }[] {
  const { owner, ownersSubscribers, subscribers, everyone } = getPostShareableSettings();
  const circle = postType === PostType.Post ? ownersSubscribers : subscribers;
  return [owner, circle, everyone].map(({ label, keys }) => ({ label, value: keys.join(',') }));
}
