import { UploadStatus } from '@/model/entities';
import type { EngagementTypes } from '@/model/feeds';
import type { Post } from '@/model/records';
import { useAppSelector } from '@/store/hooks';
import { PostMedia, type PostMediaProps } from './media/PostMedia';
import { getMediaType, resolveMediaUrl } from './media/postMedia';
import { useRetryMedia } from './useRetryMedia';

interface PostMediaGalleryProps extends Pick<PostMediaProps, 'active' | 'inViewport' | 'mediaAutoplay'> {
  item: Post;
  onEngage: (type: EngagementTypes) => void;
}

/** The pictures or the video of a post, if it has any. */
export function PostMediaGallery({ item, onEngage, ...surroundings }: PostMediaGalleryProps) {
  const { id, data, media, mediaGallery, localMedia } = item;
  const retryMedia = useRetryMedia(id);
  // After a restart the post no longer has the file of a video that did not get through, but this device knows it.
  const remembered = useAppSelector(({ posts, myProfile }) =>
    media?.uploadStatus === UploadStatus.failed && item.ownerId === myProfile._id
      ? posts.localMediaReferences?.[id]
      : undefined,
  );
  const mediaType = getMediaType(item);
  const uri = resolveMediaUrl(item);
  if (!mediaType) return null;
  return (
    <PostMedia
      {...surroundings}
      mediaType={mediaType}
      source={{ uri }}
      media={media}
      mediaGallery={mediaGallery}
      localMedia={localMedia?.length || !remembered ? localMedia : [remembered]}
      postId={id}
      postType={data.type}
      retryMedia={retryMedia}
      onEngage={onEngage}
    />
  );
}
