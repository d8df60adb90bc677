import type { SagaIterator } from 'redux-saga';
import { actionChannel, all, call, put, select, take } from 'redux-saga/effects';
import { logger } from '@/core/logger';
import { UploadStatus } from '@/model/entities';
import type { LocalMedia } from '@/model/records';
import { unsentFiles } from '@/platform/unsentFiles';
import { filterRemoteFromLocal } from '@/shared/media/galleryItems';
import { actionCreators as drafts } from '@/store/draftsSlice';
import type { RootState } from '@/store/state';
import { actionCreators, postsActionTypeKeys } from '../postsSlice';
import { fetchPostIfExists } from './fetchPostIfExists';
import { keepUnsentMedia } from './keepUnsentMedia';
import { getDraftedMedia, unsentMediaDraftKey } from './unsentMediaDraft';

/**
 * Keeps the files that are still to be sent over a restart and a logout, so that the rider can retry. It restarts with
 * each session.
 */
export function* watchUnsentMedia(): SagaIterator {
  const changes = yield actionChannel([postsActionTypeKeys.UPLOAD_STARTED, postsActionTypeKeys.UPLOAD_ENDED]);
  yield call(locateFiles);
  for (;;) {
    yield call(keepUnsentMedia, yield select());
    yield take(changes);
  }
}

/** Files from an earlier run may have moved, or may be gone. */
function* locateFiles(): SagaIterator {
  const state: RootState = yield select();
  const { unsentMedia, uploading } = state.posts;
  const drafted = getDraftedMedia(state);
  const found: Record<string, readonly LocalMedia[]> = {};
  for (const [postId, files] of Object.entries({ ...drafted, ...unsentMedia })) {
    if (uploading.includes(postId)) continue;
    const missing: typeof files = yield call(findMissing, postId, files);
    const paths: (string | undefined)[] = yield all(missing.map((file) => call(findFile, file)));
    found[postId] = missing.flatMap((file, index) => (paths[index] ? { ...file, path: paths[index] } : []));
  }
  if (Object.keys(found).length > 0) yield put(actionCreators.unsentMediaFound(found));
  yield put(drafts.deleteDraft(unsentMediaDraftKey(state)));
}

/**
 * The last responses may have got lost, so the server is asked which files it has, and whether the post still exists.
 */
async function findMissing(postId: string, files: readonly LocalMedia[]): Promise<readonly LocalMedia[]> {
  const isUploaded = ({ uploadStatus }: { uploadStatus?: UploadStatus }) =>
    uploadStatus === UploadStatus.succeeded;
  try {
    const post = await fetchPostIfExists(postId);
    if (!post || (post.media && isUploaded(post.media))) return [];
    return filterRemoteFromLocal(files, (post.mediaGallery?.media ?? []).filter(isUploaded));
  } catch (error) {
    logger.warn(error);
    return files;
  }
}

async function findFile({ path }: LocalMedia): Promise<string | undefined> {
  try {
    return await unsentFiles.find(path);
  } catch (error) {
    // It may still be there: the next start looks again.
    logger.warn(error);
    return path;
  }
}
