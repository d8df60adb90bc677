import { ActionTypes } from '@/model/commands';
import { DomainObjects } from '@/model/entities';
import type { GalleryItem, MediaGallery, Post } from '@/model/records';
import { isCopyOf } from '@/shared/media/galleryItems';
import { queueGallerySave } from '@/shared/media/galleryQueue';
import type { MediaUploadInfo } from '@/shared/media/localMedia';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useUploadProgress } from '@/shared/media/useUploadProgress';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { needsGallery } from './postBody';
import type { PostSaveInput } from './postSaveInput';
import { pushPostAction } from './pushPostAction';
import { uploadMediaVideo } from './uploadMediaVideo';

/** Returns a function that uploads the files of a saved post, and resolves with the fields that the post gains. */
export function useUploadMedia() {
  const store = useAppStore();
  const uploadGallery = useGalleryUpload();
  const uploadVideo = useUploadMediaVideo();

  return async (
    post: PostSaveInput,
    postId: string,
    info: MediaUploadInfo | undefined,
  ): Promise<Partial<Post>> => {
    const { localMedia = [], mediaGallery } = post;
    if (localMedia.length === 0) throw new Error('media upload provided for upload is empty');
    if (!needsGallery(post)) return uploadVideo(post, postId, info);
    const owner = { id: postId, type: DomainObjects.Post, data: { mediaGallery } };
    const isNew = (item: GalleryItem) => localMedia.some((file) => isCopyOf(item, file));
    /** The rider may remove other pictures meanwhile. */
    const withOthers = (gallery: MediaGallery): MediaGallery => {
      const stored: Partial<Post> = getPost(store.getState(), postId);
      const others = (stored.mediaGallery ?? mediaGallery)?.media?.filter((item) => !isNew(item)) ?? [];
      return { ...gallery, media: [...others, ...gallery.media.filter(isNew)] };
    };
    const gallery = await uploadGallery(localMedia, owner, (prepared) =>
      queueGallerySave(postId, async () => {
        const changes = { id: postId, mediaGallery: withOthers(prepared.mediaGallery) };
        await pushPostAction(changes, ActionTypes.UPDATE_POST);
        // An edit during the upload sends the whole gallery.
        store.dispatch(domainActionCreators.post.updatePost(changes, postId));
      }),
    );
    return { mediaGallery: withOthers(gallery) };
  };
}

/**
 * Returns a function that uploads the single file of a post without a gallery, with its progress in the notification
 * bar.
 */
export function useUploadMediaVideo() {
  const showUpload = useUploadProgress();
  return (post: PostSaveInput, postId: string, info: MediaUploadInfo | undefined) =>
    showUpload(undefined, (report) =>
      uploadMediaVideo(post, postId, info, (fraction) => report(100 * fraction)),
    );
}
