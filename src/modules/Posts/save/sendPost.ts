import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { retry } from '@/shared/utilities/retry';
import { logCreatePostAnalytics, logEditPostAnalytics } from './postAnalytics';
import { editedPostBody, newPostBody } from './postBody';
import { pushPostAction } from './pushPostAction';
import type { PostSaveInput } from './usePostSave';

/** Gives the new post's id: that of the attempt which the server took. Rejects with words for the rider. */
export async function createNewPost(input: PostSaveInput): Promise<string> {
  try {
    const { id } = await retry(pushPostAction, [newPostBody(input), ActionTypes.SAVE_POST]);
    void logCreatePostAnalytics({ ...input, id });
    return id;
  } catch (error) {
    throw inWords(error);
  }
}

/** Rejects with words for the rider. */
export async function editExistingPost(input: PostSaveInput & { readonly id: string }): Promise<string> {
  logEditPostAnalytics(input);
  const body = editedPostBody(input);
  try {
    await pushPostAction(body, ActionTypes.UPDATE_POST);
  } catch (error) {
    throw inWords(error);
  }
  // Its failure has been reported.
  if (input.clearedMedia) pushPostAction(body, ActionTypes.CLEAR_POST_MEDIA).catch(() => {});
  return input.id;
}

function inWords(error: unknown): unknown {
  if (error instanceof SessionEnded) return error;
  logger.tag('post-save').error(error);
  return new Error(I18n.t('client.newsFeedTab.errors.failedPostSave'), { cause: error });
}
