import { ignoreSessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { UploadStatus, UploadTypes } from '@/model/entities';
import type { LocalMedia, Post } from '@/model/records';
import { isCopyOf } from '@/shared/media/galleryItems';
import { getMediaUploadInfo, type MediaUploadInfo } from '@/shared/media/localMedia';
import { useUploadAfterSave } from '@/shared/media/useUploadAfterSave';
import { useToast } from '@/shared/toasts/useToast';
import { keepSaved } from '@/shared/utilities/keepSaved';
import { domainActionCreators, optimisticActionCreators } from '@/store/domain';
import type { StoredPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { OptimisticallyRenderedPostTypes, actionCreators as posts } from '../postsSlice';
import { logSharedToClubs } from './postAnalytics';
import type { PostSaveInput } from './postSaveInput';
import { sendPost } from './sendPost';
import { useUploadMedia } from './useUploadMedia';

const TOAST_MS = 3_500;

/**
 * Returns a function that saves a post. It shows the post with its files at once, and uploads them in the background,
 * also after the screen has closed. Rejects with a message for the rider when the server has refused the post.
 */
export function usePostSave(): (input: PostSaveInput) => Promise<void> {
  const store = useAppStore();
  const { dispatch } = store;
  const uploadMedia = useUploadMedia();
  const uploadAfterSave = useUploadAfterSave();
  const toast = useToast();

  async function uploadFiles(input: PostSaveInput, id: string, info: MediaUploadInfo | undefined) {
    const { localMedia = [], media } = input;
    const updatePost = (changes: Partial<Post>) =>
      dispatch(domainActionCreators.post.updatePost({ ...changes, id }, id));
    let result: Partial<Post> | undefined;
    const unsent = await uploadAfterSave({
      files: localMedia,
      isStillNeeded: () => !store.getState().domain.posts[id]?.isDeleted,
      async upload() {
        // Only the upload's result is stored: the rider may have edited the post meanwhile.
        result = await uploadMedia(input, id, info);
        const { mediaGallery } = result;
        keepSaved<Post>(id, { mediaGallery: input.mediaGallery }, { mediaGallery });
        updatePost(result);
        return result.mediaGallery;
      },
      noneSentText: I18n.t('client.newsFeedTab.errors.noMediaSent'),
    });
    if (media && !result) updatePost({ media: { ...media, uploadStatus: UploadStatus.failed } });
    dispatch(posts.uploadEnded(id, localMedia, unsent));
  }

  return async (composed) => {
    const { localMedia = [] } = composed;
    const info = getMediaUploadInfo(localMedia);
    const input =
      info?.mediaType === UploadTypes.video ? { ...composed, media: pendingVideo(info) } : composed;
    const isNew = !input.id;
    const type = OptimisticallyRenderedPostTypes.find((shown) => shown === input.data.type);
    const id = await sendPost(input, store, (sent, id) => {
      if (isNew && type) dispatch(optimisticActionCreators.addOptimistic(type, id));
      const stored = store.getState().domain.posts[id];
      const saved = toStored(sent, id, stored);
      // A new video is processed by the server meanwhile.
      if (stored?.data) keepSaved<Post>(id, stored, info ? { ...saved, media: stored.media } : saved);
      // The post gets itself as a subscriber: it is in no list yet, and the store would remove it with the next list that
      // closes.
      dispatch(domainActionCreators.post.updatePost(saved, id));
    });
    dispatch(posts.savePostSuccess(id, localMedia));
    if (localMedia.length > 0) uploadFiles(input, id, info).catch(ignoreSessionEnded);

    const isShared = isNew && Boolean(input.duplicate?.length);
    if (isShared) logSharedToClubs(id, input);
    if (isNew && input.attachments?.length) {
      toast.showSuccess(I18n.t('client.newsFeedTab.eventSharedMessage'));
    } else {
      const key = isShared ? 'postSuccessfulMessageDuplicatedToClubs' : 'postSuccessfulMessage';
      toast.showSuccess(I18n.t(`client.newsFeedTab.${key}`), { duration: TOAST_MS });
    }
  };
}

const pendingVideo = ({ meta, uploadStatus }: MediaUploadInfo) => ({
  type: UploadTypes.video,
  uploadStatus,
  meta,
});

/** Converts the input to the stored post. Likes and comments that arrived during the edit are kept. */
function toStored(
  input: PostSaveInput,
  id: string,
  stored: StoredPost | undefined,
): Partial<Post> & Pick<Post, 'id'> {
  const {
    _subscribers,
    likeCount,
    likedByMe,
    commentCount,
    clearedMedia,
    compositionId,
    wasTried,
    ...fields
  } = input;
  // `null` empties a field in the store.
  const post = fields as Partial<Post>;
  const localMedia = [...localFilesOf(stored, input), ...(input.localMedia ?? [])];
  return { ...post, id, _id: id, localMedia, [input.id ? 'updatedAt' : 'createdAt']: Date.now() };
}

/** The files of an earlier save that are still part of the post. They are shown until the server has processed them. */
function localFilesOf(
  stored: StoredPost | undefined,
  { media, mediaGallery, localMedia = [] }: PostSaveInput,
): readonly LocalMedia[] {
  if (!stored?.data) return [];
  const isStillInPost = (file: LocalMedia) => {
    // A post without a gallery has a single file.
    if (stored.media) return Boolean(media);
    // Before the upload's first response, only the server knows the gallery.
    return !mediaGallery || mediaGallery.media?.some((item) => isCopyOf(item, file));
  };
  return (stored.localMedia ?? []).filter(
    (file) => isStillInPost(file) && !localMedia.some(({ key }) => key === file.key),
  );
}
