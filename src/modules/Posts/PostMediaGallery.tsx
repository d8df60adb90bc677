import { I18n } from '@/localization';
import { ClientMediaType } from '@/model/entities';
import type { Post } from '@/model/records';
import { PostMedia, type PostMediaProps } from './media/PostMedia';
import { getMediaType, resolveMediaUrl } from './media/postMedia';
import { RetryRow } from './RetryRow';
import { usePostOnDevice } from './save/usePostOnDevice';
import { useRetryMedia } from './useRetryMedia';

interface PostMediaGalleryProps
  extends Pick<PostMediaProps, 'active' | 'inViewport' | 'mediaAutoplay' | 'onEngage'> {
  item: Post;
}

/** The pictures or the video of a post, if it has any. */
export function PostMediaGallery({ item, ...surroundings }: PostMediaGalleryProps) {
  const { post, isUnsent } = usePostOnDevice(item);
  const mediaType = getMediaType(post);
  return mediaType && <Media {...surroundings} post={post} mediaType={mediaType} isUnsent={isUnsent} />;
}

interface MediaProps extends Omit<PostMediaGalleryProps, 'item'> {
  post: Post;
  mediaType: ClientMediaType;
  isUnsent: boolean;
}

function Media({ post, mediaType, isUnsent, ...surroundings }: MediaProps) {
  const retryMedia = useRetryMedia(post.id);
  return (
    <>
      <PostMedia
        {...surroundings}
        mediaType={mediaType}
        source={{ uri: resolveMediaUrl(post) }}
        media={post.media}
        mediaGallery={post.mediaGallery}
        localMedia={post.localMedia}
        postId={post.id}
        postType={post.data.type}
        retryMedia={retryMedia}
      />
      {/* A video says so in its own place. */}
      {isUnsent && mediaType !== ClientMediaType.video && (
        <RetryRow text={I18n.t('client.newsFeedTab.errors.unsentMedia')} onPress={retryMedia} />
      )}
    </>
  );
}
