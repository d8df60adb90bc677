import type { SagaIterator } from 'redux-saga';
import { actionChannel, call, put, select, take } from 'redux-saga/effects';
import { logger } from '@/core/logger';
import type { LocalMedia } from '@/model/records';
import { unsentFiles } from '@/platform/unsentFiles';
import type { RootState } from '@/store/state';
import { actionCreators, type PostsState, postsActionTypeKeys } from '../postsSlice';

/**
 * Keeps the files that are still to be sent for the next run, in which the rider can send them again. It begins anew with
 * each session, so that nothing is left of the last rider's.
 */
export function* watchUnsentMedia(): SagaIterator {
  const changes = yield actionChannel([postsActionTypeKeys.UPLOAD_STARTED, postsActionTypeKeys.UPLOAD_ENDED]);
  yield call(findFiles);
  for (;;) {
    yield call(keepFiles);
    yield take(changes);
  }
}

/** What an earlier run could not send may lie elsewhere now, or be gone. */
function* findFiles(): SagaIterator {
  const { unsentMedia, uploading }: PostsState = yield select(({ posts }: RootState) => posts);
  for (const [postId, files] of Object.entries(unsentMedia)) {
    if (uploading.includes(postId)) continue;
    const found: LocalMedia[] = [];
    for (const file of files) {
      try {
        const path: string | undefined = yield call(unsentFiles.find, file.path);
        if (path) found.push({ ...file, path });
      } catch (error) {
        logger.warn(error);
      }
    }
    yield put(actionCreators.uploadEnded(postId, found));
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
    // They can be sent all the same, only not after a restart.
    logger.warn(error);
  }
}
