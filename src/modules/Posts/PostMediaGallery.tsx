import { I18n } from '@/localization';
import { ClientMediaType } from '@/model/entities';
import type { Post } from '@/model/records';
import { getMediaType, resolveMediaUrl } from './media/mediaOfPost';
import { PostMedia, type PostMediaProps } from './media/PostMedia';
import { RetryRow } from './RetryRow';
import { usePostWithUnsentMedia } from './save/usePostWithUnsentMedia';
import { useRetryMedia } from './useRetryMedia';

type ForwardedProps = Pick<PostMediaProps, 'active' | 'inViewport' | 'mediaAutoplay' | 'onEngage'>;

/** The pictures or the video of a post, if it has any. */
export function PostMediaGallery({ item, ...forwarded }: ForwardedProps & { item: Post }) {
  const { post, isUnsent } = usePostWithUnsentMedia(item);
  const mediaType = getMediaType(post);
  return mediaType && <Media {...forwarded} post={post} mediaType={mediaType} isUnsent={isUnsent} />;
}

interface MediaProps extends ForwardedProps {
  post: Post;
  mediaType: ClientMediaType;
  isUnsent: boolean;
}

function Media({ post, mediaType, isUnsent, active, inViewport, mediaAutoplay, onEngage }: MediaProps) {
  // Passed as single fields: a like changes the post but none of these, so pictures and videos are not rendered again.
  const { id, data, media, mediaGallery, localMedia, imageUrls, videos } = post;
  const uri = resolveMediaUrl({ imageUrls, videos });
  return (
    <>
      <PostMedia
        mediaType={mediaType}
        source={{ uri }}
        media={media}
        mediaGallery={mediaGallery}
        localMedia={localMedia}
        postId={id}
        postType={data.type}
        active={active}
        inViewport={inViewport}
        mediaAutoplay={mediaAutoplay}
        onEngage={onEngage}
      />
      {/* A video shows its own message. */}
      {isUnsent && mediaType !== ClientMediaType.video && <Unsent postId={id} />}
    </>
  );
}

function Unsent({ postId }: { postId: string }) {
  const retryMedia = useRetryMedia(postId);
  return <RetryRow text={I18n.t('client.newsFeedTab.errors.unsentMedia')} onPress={retryMedia} />;
}
