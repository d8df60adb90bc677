import type { Store } from '@reduxjs/toolkit';
import { isAlreadyGone, markAsUnconfirmed } from '@/api/command';
import { retry } from '@/api/retries';
import shortId from '@/api/shortId';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Post } from '@/model/records';
import { queueGallerySave } from '@/shared/media/galleryQueue';
import { getPost } from '@/store/domain/posts';
import type { RootState } from '@/store/state';
import { actionCreators as posts } from '../postsSlice';
import { keepUnsentMedia } from './keepUnsentMedia';
import { logCreatePostAnalytics, logEditPostAnalytics } from './postAnalytics';
import { correctedPostBody, editedPostBody, newPostBody } from './postBody';
import type { PostSaveInput } from './postSaveInput';
import { pushPostAction } from './pushPostAction';

type PostStore = Pick<Store<RootState>, 'getState' | 'dispatch'>;

/**
 * Saves a new or edited post, and before that keeps its files: in a browser they would be lost if the rider closed the
 * page now, and the post would stay without them. Returns the post's id. Rejects with a message for the rider.
 * `storeSaved` gets what the server has accepted, before another save of the same post begins.
 */
export async function sendPost(
  input: PostSaveInput,
  store: PostStore,
  storeSaved: (sent: PostSaveInput, id: string) => void,
): Promise<string> {
  const { localMedia: files = [] } = input;
  const plannedId = input.id ?? input.compositionId ?? shortId();
  async function send(): Promise<string> {
    if (input.id) {
      return queueGallerySave(input.id, async () => {
        const edited = withCurrentGallery({ ...input, id: plannedId }, store.getState());
        await editExistingPost(edited);
        storeSaved(edited, plannedId);
        return plannedId;
      });
    }
    const id = await createNewPost(plannedId, input);
    storeSaved(input, id);
    return id;
  }
  if (files.length === 0) return send();

  // From an earlier save of this post. If this one fails, only these files are still unsent.
  const { [plannedId]: unsentBefore = [] } = store.getState().posts.unsentMedia;
  store.dispatch(posts.uploadStarted(plannedId, files));
  let id: string | undefined;
  try {
    await keepUnsentMedia(store.getState());
    id = await send();
    // The server may have known this composition already, as a post that is deleted by now.
    if (id !== plannedId) store.dispatch(posts.uploadStarted(id, files));
    return id;
  } finally {
    // The save has failed, or the post has another id. Otherwise the files are uploaded next.
    if (id !== plannedId) store.dispatch(posts.uploadEnded(plannedId, files, unsentBefore));
  }
}

/** An upload may have added pictures since the rider pressed the button. */
function withCurrentGallery<Input extends PostSaveInput & { readonly id: string }>(
  input: Input,
  state: RootState,
): Input {
  const { mediaGallery }: Partial<Post> = getPost(state, input.id);
  if (!input.mediaGallery || !mediaGallery) return input;
  const media = mediaGallery.media?.filter(({ key }) => !input.deletedMedia?.includes(key)) ?? [];
  return { ...input, mediaGallery: { ...mediaGallery, media } };
}

async function createNewPost(id: string, input: PostSaveInput): Promise<string> {
  try {
    const postId = await saveNewPost(id, input);
    void logCreatePostAnalytics({ ...input, id: postId });
    return postId;
  } catch (error) {
    throw toRiderError(error);
  }
}

/**
 * If an earlier response got lost, the server may have saved the post already. Then `SAVE_POST` changes nothing, and an
 * update follows with the rider's changes since.
 */
async function saveNewPost(id: string, { wasTried, ...input }: PostSaveInput): Promise<string> {
  if (wasTried) markAsUnconfirmed(id);
  await retry(pushPostAction, [newPostBody(input), ActionTypes.SAVE_POST, id]);
  if (!wasTried) return id;
  try {
    await pushPostAction(correctedPostBody({ ...input, id }), ActionTypes.UPDATE_POST);
    return id;
  } catch (error) {
    if (!isAlreadyGone(error)) throw error;
    // The rider has deleted the saved post meanwhile, so this one gets a new id.
    return saveNewPost(shortId(), input);
  }
}

async function editExistingPost(input: PostSaveInput & { readonly id: string }): Promise<string> {
  logEditPostAnalytics(input);
  const body = editedPostBody(input);
  try {
    await pushPostAction(body, ActionTypes.UPDATE_POST);
  } catch (error) {
    throw toRiderError(error);
  }
  // The failure is logged already.
  if (input.clearedMedia) pushPostAction(body, ActionTypes.CLEAR_POST_MEDIA).catch(() => {});
  return input.id;
}

function toRiderError(error: unknown): unknown {
  if (error instanceof SessionEnded) return error;
  logger.tag('post-save').error(error);
  return new Error(I18n.t('client.newsFeedTab.errors.failedPostSave'), { cause: error });
}
