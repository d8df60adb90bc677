import type { SagaIterator } from 'redux-saga';
import { actionChannel, all, call, put, select, take } from 'redux-saga/effects';
import { logger } from '@/core/logger';
import { UploadStatus } from '@/model/entities';
import type { LocalMedia } from '@/model/records';
import { unsentFiles } from '@/platform/unsentFiles';
import type { RootState } from '@/store/state';
import { actionCreators, type PostsState, postsActionTypeKeys } from '../postsSlice';
import { findPost } from './findPost';

/**
 * Keeps the files that are still to be sent over a restart, so that the rider can retry. It restarts with each session,
 * so that no files of the previous rider remain.
 */
export function* watchUnsentMedia(): SagaIterator {
  const changes = yield actionChannel([postsActionTypeKeys.UPLOAD_STARTED, postsActionTypeKeys.UPLOAD_ENDED]);
  yield call(findFiles);
  for (;;) {
    yield call(keepFiles);
    yield take(changes);
  }
}

/** Files from an earlier run may have moved, or may be gone. */
function* findFiles(): SagaIterator {
  const { unsentMedia, uploading }: PostsState = yield select(({ posts }: RootState) => posts);
  const found: Record<string, readonly LocalMedia[]> = {};
  for (const [postId, files] of Object.entries(unsentMedia)) {
    if (uploading.includes(postId)) continue;
    const missing: typeof files = yield call(findMissing, postId, files);
    const paths: (string | undefined)[] = yield all(missing.map((file) => call(findFile, file)));
    found[postId] = missing.flatMap((file, index) => (paths[index] ? { ...file, path: paths[index] } : []));
  }
  if (Object.keys(found).length > 0) yield put(actionCreators.unsentMediaFound(found));
}

/**
 * The last responses may have got lost, so the server is asked which files it has, and whether the post still exists.
 */
async function findMissing(postId: string, files: readonly LocalMedia[]): Promise<readonly LocalMedia[]> {
  const isThere = ({ uploadStatus }: { uploadStatus?: UploadStatus }) =>
    uploadStatus === UploadStatus.succeeded;
  try {
    const post = await findPost(postId);
    if (!post || (post.media && isThere(post.media))) return [];
    const arrived = (post.mediaGallery?.media ?? []).filter(isThere);
    return files.filter(({ key }) => !arrived.some((item) => item.key.endsWith(key)));
  } catch (error) {
    logger.warn(error);
    return files;
  }
}

async function findFile({ path }: LocalMedia): Promise<string | undefined> {
  try {
    return await unsentFiles.find(path);
  } catch (error) {
    logger.warn(error);
    return undefined;
  }
}

function* keepFiles(): SagaIterator {
  const unsent: PostsState['unsentMedia'] = yield select(({ posts }: RootState) => posts.unsentMedia);
  try {
    yield call(
      unsentFiles.keep,
      Object.values(unsent).flatMap((files) => files.map(({ path }) => path)),
    );
  } catch (error) {
    // The files can still be sent in this run.
    logger.warn(error);
  }
}
