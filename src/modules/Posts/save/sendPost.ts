import { RequestFailure } from '@/api/http';
import { fetchPost } from '@/api/posts';
import shortId from '@/api/shortId';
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
  const { ownerId, locationId, data, localMedia = [] } = input;
  const content = JSON.stringify([ownerId, locationId, data, localMedia.map(({ key }) => key)]);
  try {
    const id = await retry(attemptToCreate, [newPostBody(input), content]);
    void logCreatePostAnalytics({ ...input, id });
    return id;
  } catch (error) {
    throw inWords(error);
  }
}

/** By content: the new post whose last attempt got no answer. The server may have taken it. */
const unanswered = new Map<string, string>();

/** Nothing is posted twice because an answer got lost, also when the rider tries again later. */
async function attemptToCreate(body: unknown, content: string): Promise<string> {
  const lost = unanswered.get(content);
  const isThere = lost !== undefined && (await isTaken(lost));
  unanswered.delete(content);
  if (isThere) return lost;
  const id = shortId();
  try {
    await pushPostAction(body, ActionTypes.SAVE_POST, id);
  } catch (error) {
    if (error instanceof RequestFailure && !error.response) unanswered.set(content, id);
    throw error;
  }
  return id;
}

async function isTaken(id: string): Promise<boolean> {
  try {
    await fetchPost(id);
    return true;
  } catch (error) {
    if (error instanceof RequestFailure && error.response?.status === 404) return false;
    throw error;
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
