import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { usePostSave } from './save/usePostSave';

/** Gives what sends the file of a post again, after its upload failed. */
export function useRetryMedia(postId: string): () => Promise<void> {
  const { getState } = useAppStore();
  const notificationBar = useNotificationBar();
  const save = usePostSave();
  return async () => {
    const state = getState();
    const file = state.posts.localMediaReferences?.[postId];
    const post = getPost(state, postId);
    if (!file || !post.data) {
      notificationBar.error(I18n.t('client.newsFeedTab.errors.failedVideoUpload'));
      return;
    }
    try {
      await save({ ...post, localMedia: [file] });
    } catch (error) {
      logger.error(error);
      notificationBar.error(error);
    }
  };
}
