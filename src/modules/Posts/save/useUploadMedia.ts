import { ActionTypes } from '@/model/commands';
import { DomainObjects } from '@/model/entities';
import type { Post } from '@/model/records';
import type { MediaUploadInfo } from '@/shared/media/localMedia';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useUploadProgress } from '@/shared/media/useUploadProgress';
import { needsGallery } from './postBody';
import type { PostSaveInput } from './postSaveInput';
import { pushPostAction } from './pushPostAction';
import { uploadMediaVideo } from './uploadMediaVideo';

/** Returns a function that uploads the files of a saved post, and resolves with the fields that the post gains. */
export function useUploadMedia() {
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
    const gallery = await uploadGallery(localMedia, owner, async (prepared) => {
      await pushPostAction({ id: postId, mediaGallery: prepared.mediaGallery }, ActionTypes.UPDATE_POST);
    });
    return { mediaGallery: gallery };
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
