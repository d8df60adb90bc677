import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { actionCreators } from './postsSlice';
import { usePostSave } from './save/usePostSave';

/** Returns a function that uploads the unsent files of a post again. */
export function useRetryMedia(postId: string): () => Promise<void> {
  const { getState, dispatch } = useAppStore();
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
    // Set before the save, so that a second tap doesn't send the files twice.
    dispatch(actionCreators.uploadStarted(postId, files));
    try {
      await save({ ...post, localMedia: files });
    } catch (error) {
      if (error instanceof SessionEnded) return;
      logger.error(error);
      notificationBar.error(error);
    }
    // Ends the upload that was started above: the save has started its own, or has failed.
    dispatch(actionCreators.uploadEnded(postId, files, files));
  };
}
