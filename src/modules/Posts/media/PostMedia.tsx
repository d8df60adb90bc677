/*
 * Chooses the component that draws a post's media and the addresses it gets. A gallery goes to
 * `MediaGallery` as it is. For a single picture or video, the first gallery item, the first local
 * file and the older `source` are reduced to a remote and a local address, and `PostImage` or
 * `PostVideo` picks one of the two.
 */
import { logger } from '@/core/logger';
import { ClientMediaType, UploadStatus } from '@/model/entities';
import type { EngagementTypes } from '@/model/feeds';
import type { MediaGallery as Gallery, LegacyMedia, LocalMedia } from '@/model/records';
import { getGalleryItemUrl, isCopyOf } from '@/shared/media/galleryItems';
import { transformLocalMediaToPostableMedia } from '@/shared/media/localMedia';
import { MediaGallery } from '@/shared/media/MediaGallery';
import { formatDeviceUri } from '@/shared/media/paths';
import { usePaddedWidth } from '@/shared/media/sizes';
import type { MediaAutoplayBehaviour } from './mediaOfPost';
import { PostImage } from './PostImage';
import { PostVideo } from './PostVideo';

export interface PostMediaProps {
  mediaType: ClientMediaType;
  /** The address of media from posts without a gallery. */
  source: { readonly uri: string | null };
  /**
   * The record of the upload's state and size for a single picture or video. It is the one record
   * that a video gets.
   */
  media?: LegacyMedia;
  mediaGallery?: Gallery;
  /**
   * Apart from galleries, only the first file counts.
   */
  localMedia?: readonly LocalMedia[];
  postId: string;
  postType: string;
  mediaAutoplay?: MediaAutoplayBehaviour | false;
  inViewport?: boolean;
  active?: boolean;
  onEngage: (type: EngagementTypes) => void;
}

/** The pictures or the video of a post. Their space is reserved while they load, and also when they fail. */
export function PostMedia({
  mediaType,
  media,
  mediaGallery,
  localMedia,
  inViewport = false,
  ...props
}: PostMediaProps) {
  const { source, postId, postType, onEngage } = props;
  const width = usePaddedWidth();
  if (mediaType === ClientMediaType.gallery) {
    // The width is used for the height too, so the gallery's space is square.
    return (
      <MediaGallery
        mediaGallery={mediaGallery}
        localMedia={localMedia}
        width={width}
        height={width}
        resourceId={postId}
        resourceType={postType}
        onEngage={onEngage}
      />
    );
  }

  // An absent or empty list leaves `item` undefined, and the address then comes from `source`.
  const [item] = mediaGallery?.media ?? [];
  const [file] = localMedia ?? [];
  const uri = getGalleryItemUrl(item) || source.uri;
  const localMediaUrl = file ? formatDeviceUri(file.path) : null;
  if (mediaType === ClientMediaType.image) {
    // The local file is shown even when the upload has finished, as long as the application knows it.
    const isUploaded = item?.uploadStatus === UploadStatus.succeeded && file && isCopyOf(item, file);
    // `media` is spread last, so its fields win over those derived from the file. If the result
    // has a `type`, `PostImage` prefers the local address to the remote one.
    const shownMedia =
      file && !isUploaded ? { ...transformLocalMediaToPostableMedia(file), ...media } : (item ?? media);
    return <PostImage uri={uri} localMediaUrl={localMediaUrl} media={shownMedia ?? {}} onEngage={onEngage} />;
  }
  if (mediaType === ClientMediaType.video) {
    return (
      <PostVideo
        uri={uri}
        localMediaUrl={localMediaUrl}
        media={media}
        mediaAutoplay={props.mediaAutoplay}
        inViewport={inViewport}
        active={props.active}
        postId={postId}
        onEngage={onEngage}
      />
    );
  }
  // `satisfies never` stops the build when a new media type has no branch above. A value unknown
  // at run time is logged and draws nothing.
  logger.warn(`trying to render media with unrecognized media type: ${mediaType satisfies never}`);
  return null;
}
