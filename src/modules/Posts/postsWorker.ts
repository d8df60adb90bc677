import type { SagaIterator } from 'redux-saga';
import { call, fork, getContext, put, select, take, takeEvery } from 'redux-saga/effects';
import { requestAdminDelete } from '@/api/posts';
import { lazyLoad } from '@/platform/lazyLoad';
import { whenConnected } from '@/platform/whenConnected';
import { AuthActionTypeKeys, hasSession } from '@/store/auth/authSlice';
import { actionCreators as drafts } from '@/store/draftsSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import { updateOptimistically } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';
import { type actionCreators, postsActionTypeKeys } from './postsSlice';
import { removal } from './removal';
import { getLeftMedia, leftMediaKey } from './save/leftMedia';

export function* watchPostsSagas(): SagaIterator {
  yield fork(keepUnsentMedia);
  yield takeEvery(AuthActionTypeKeys.LOGOUT, leaveUnsentMedia);
  // `takeEvery`, so that the rider learns the outcome of each removal.
  yield takeEvery(postsActionTypeKeys.ADMIN_DELETE_POST_REQUEST, requestAdminDeletePost);
}

const loadUnsentMedia = lazyLoad(() => import('./save/unsentMediaWorker'));

function* keepUnsentMedia(): SagaIterator {
  if (!hasSession(yield select(({ auth }: RootState) => auth))) {
    yield take([AuthActionTypeKeys.LOGIN_SUCCESS, AuthActionTypeKeys.AUTO_LOGIN_SUCCESS]);
  }
  // Without a connection a browser can't load the module, and the server can't say which files have arrived.
  yield call(whenConnected);
  const { watchUnsentMedia } = yield call(loadUnsentMedia);
  yield call(watchUnsentMedia);
}

/** Keeps the files that a rider has not sent for their return. */
function* leaveUnsentMedia(): SagaIterator {
  const state: RootState = yield select();
  const { unsentMedia } = state.posts;
  if (Object.keys(unsentMedia).length === 0) return;
  const form = { ...getLeftMedia(state), ...unsentMedia };
  yield put(drafts.keepDraft(leftMediaKey(state), { basis: {}, form }));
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
