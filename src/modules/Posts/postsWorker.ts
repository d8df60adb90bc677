import type { SagaIterator } from 'redux-saga';
import { call, fork, getContext, put, select, take, takeEvery } from 'redux-saga/effects';
import { requestAdminDelete } from '@/api/posts';
import { lazyLoad } from '@/platform/lazyLoad';
import { whenConnected } from '@/platform/whenConnected';
import { AuthActionTypeKeys, hasSession } from '@/store/auth/authSlice';
import { deletionOf } from '@/store/domain/deletionOf';
import { actionCreators as drafts } from '@/store/draftsSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import { updateOptimistically } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';
import { type actionCreators, postsActionTypeKeys } from './postsSlice';
import { getDraftedMedia, unsentMediaDraftKey } from './save/unsentMediaDraft';

export function* watchPostsSagas(): SagaIterator {
  yield fork(runUnsentMediaWorker);
  yield takeEvery(AuthActionTypeKeys.LOGOUT, draftUnsentMedia);
  // `takeEvery`, so that the rider learns the outcome of each removal.
  yield takeEvery(postsActionTypeKeys.ADMIN_DELETE_POST_REQUEST, requestAdminDeletePost);
}

const loadUnsentMedia = lazyLoad(() => import('./save/unsentMediaWorker'));

function* runUnsentMediaWorker(): SagaIterator {
  if (!hasSession(yield select(({ auth }: RootState) => auth))) {
    yield take([AuthActionTypeKeys.LOGIN_SUCCESS, AuthActionTypeKeys.AUTO_LOGIN_SUCCESS]);
  }
  // Without a connection a browser can't load the module, and the server can't say which files have arrived.
  yield call(whenConnected);
  const { watchUnsentMedia } = yield call(loadUnsentMedia);
  yield call(watchUnsentMedia);
}

/** Keeps unsent files until the rider signs in again. */
function* draftUnsentMedia(): SagaIterator {
  const state: RootState = yield select();
  const { unsentMedia } = state.posts;
  if (Object.keys(unsentMedia).length === 0) return;
  const form = { ...getDraftedMedia(state), ...unsentMedia };
  yield put(drafts.saveDraft(unsentMediaDraftKey(state), { basis: {}, form }));
}

/** Removes another rider's post, for an administrator. */
export function* requestAdminDeletePost({
  payload: post,
}: ReturnType<typeof actionCreators.adminDeletePost>): SagaIterator {
  try {
    const isRemoved: true | undefined = yield call(
      updateOptimistically<boolean>,
      yield getContext('store'),
      { ...deletionOf('posts', post.id), send: () => requestAdminDelete(post) },
      true,
    );
    if (isRemoved) {
      yield put(notificationBar.addSuccessMessage('Removal action sent. Post will be removed.'));
    }
  } catch (error) {
    yield put(notificationBar.addError(error));
  }
}
