import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { usePostSave } from './save/usePostSave';

/** Returns a function that uploads the unsent files of a post again. */
export function useRetryMedia(postId: string): () => Promise<void> {
  const { getState } = useAppStore();
  const notificationBar = useNotificationBar();
  const save = usePostSave();
  return async () => {
    const state = getState();
    const { unsentMedia, localMediaReferences, uploading } = state.posts;
    const first = localMediaReferences?.[postId];
    const files = unsentMedia[postId] ?? (first ? [first] : []);
    const post = getPost(state, postId);
    if (uploading.includes(postId)) return;
    if (files.length === 0 || !post.data) {
      notificationBar.error(I18n.t('client.newsFeedTab.errors.failedVideoUpload'));
      return;
    }
    try {
      await save({ ...post, localMedia: files });
    } catch (error) {
      logger.error(error);
      notificationBar.error(error);
    }
  };
}
