import type { SagaIterator } from 'redux-saga';
import { call, fork, getContext, put, takeEvery } from 'redux-saga/effects';
import { requestAdminDelete } from '@/api/posts';
import { lazyLoad } from '@/platform/lazyLoad';
import { whenConnected } from '@/platform/whenConnected';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import { updateOptimistically } from '@/store/optimisticUpdate';
import { type actionCreators, postsActionTypeKeys } from './postsSlice';
import { removal } from './removal';

export function* watchPostsSagas(): SagaIterator {
  yield fork(keepUnsentMedia);
  // `takeEvery`, so that the rider learns the outcome of each removal.
  yield takeEvery(postsActionTypeKeys.ADMIN_DELETE_POST_REQUEST, requestAdminDeletePost);
}

const loadUnsentMedia = lazyLoad(() => import('./save/unsentMediaWorker'));

function* keepUnsentMedia(): SagaIterator {
  // Without a connection a browser can't load the module, and the server can't say which files have arrived.
  yield call(whenConnected);
  const { watchUnsentMedia } = yield call(loadUnsentMedia);
  yield call(watchUnsentMedia);
}

/** Removes another rider's post, for an administrator. */
export function* requestAdminDeletePost({
  payload: post,
}: ReturnType<typeof actionCreators.adminDeletePost>): SagaIterator {
  yield put(notificationBar.addSuccessMessage('Removal action sent. Post will be removed.'));
  try {
    yield call(
      updateOptimistically<boolean>,
      yield getContext('store'),
      removal(post.id, () => requestAdminDelete(post)),
      true,
    );
  } catch (error) {
    yield put(notificationBar.addError(error));
  }
}
