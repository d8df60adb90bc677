import type { Store } from '@reduxjs/toolkit';
import { RequestFailure } from '@/api/http';
import shortId from '@/api/shortId';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { retry } from '@/shared/utilities/retry';
import type { RootState } from '@/store/state';
import { actionCreators as posts } from '../postsSlice';
import { findPost } from './findPost';
import { logCreatePostAnalytics, logEditPostAnalytics } from './postAnalytics';
import { editedPostBody, newPostBody } from './postBody';
import { pushPostAction } from './pushPostAction';
import type { PostSaveInput } from './usePostSave';

type PostStore = Pick<Store<RootState>, 'getState' | 'dispatch'>;

/** Gives the new post's id: that of the attempt which the server took. Rejects with words for the rider. */
export async function createNewPost(input: PostSaveInput, store: PostStore): Promise<string> {
  try {
    const id = await retry(attemptToCreate, [input, newPostBody(input), store]);
    void logCreatePostAnalytics({ ...input, id });
    return id;
  } catch (error) {
    throw inWords(error);
  }
}

/**
 * Nothing is posted twice because an answer got lost, also when the application has ended meanwhile and the rider saves
 * the same text again.
 */
async function attemptToCreate(
  { locationId, data }: PostSaveInput,
  body: unknown,
  { getState, dispatch }: PostStore,
): Promise<string> {
  const content = JSON.stringify([locationId, data]);
  const { postId, sentAt = 0 } = getState().posts.unanswered[content] ?? {};
  if (postId && Date.now() - sentAt < SAME_MS && (await findPost(postId))) {
    dispatch(posts.noteAttempt(content));
    return postId;
  }
  const id = shortId();
  dispatch(posts.noteAttempt(content, { postId: id, sentAt: Date.now() }));
  try {
    await pushPostAction(body, ActionTypes.SAVE_POST, id);
  } catch (error) {
    if (error instanceof RequestFailure && error.response) dispatch(posts.noteAttempt(content));
    throw error;
  }
  dispatch(posts.noteAttempt(content));
  return id;
}

/** Later it is meant as another post: who wishes a good morning does so every day. */
const SAME_MS = 60 * 60 * 1000;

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
