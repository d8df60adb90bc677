import { UploadStatus } from '@/model/entities';
import type { Post } from '@/model/records';
import { useAppSelector } from '@/store/hooks';
import { PostMedia, type PostMediaProps } from './media/PostMedia';
import { resolveMediaUrl } from './media/postMedia';
import { useRetryMedia } from './useRetryMedia';

interface PostMediaGalleryProps
  extends Pick<PostMediaProps, 'mediaType' | 'active' | 'inViewport' | 'mediaAutoplay' | 'onEngage'> {
  item: Post;
}

/** The pictures or the video of a post. */
export function PostMediaGallery({ item, ...surroundings }: PostMediaGalleryProps) {
  const { id, data, media, mediaGallery, localMedia } = item;
  const retryMedia = useRetryMedia(id);
  // After a restart the post no longer has the file of a video that did not get through, but this device knows it.
  const remembered = useAppSelector(({ posts, myProfile }) =>
    media?.uploadStatus === UploadStatus.failed && item.ownerId === myProfile._id
      ? posts.localMediaReferences?.[id]
      : undefined,
  );
  return (
    <PostMedia
      {...surroundings}
      source={{ uri: resolveMediaUrl(item) }}
      media={media}
      mediaGallery={mediaGallery}
      localMedia={localMedia?.length || !remembered ? localMedia : [remembered]}
      postId={id}
      postType={data.type}
      retryMedia={retryMedia}
    />
  );
}
