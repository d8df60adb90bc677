import type { Store } from '@reduxjs/toolkit';
import type { SagaIterator, Task } from 'redux-saga';
import { call, fork, getContext, join, select, take } from 'redux-saga/effects';
import { logger } from '@/core/logger';
import { AuthActionTypeKeys, hasSession } from '@/store/auth/authSlice';
import type { RootState } from '@/store/state';
import { actionCreators } from '../trackingSlice';
import { loadRecorder } from './loadRecorder';

type Recorder = Awaited<ReturnType<typeof loadRecorder>>;

/** Restores the ride of the signed-in rider, and copies its status to the store for the rest of the application. */
export function* watchRide(): SagaIterator {
  const store: Store<RootState> = yield getContext('store');
  if (!hasSession(yield select(getAuth))) {
    yield take([AuthActionTypeKeys.LOGIN_SUCCESS, AuthActionTypeKeys.AUTO_LOGIN_SUCCESS]);
  }
  const { user }: RootState['auth'] = yield select(getAuth);
  // The account may be deleted before its ride was restored.
  const accountDeletion: Task = yield fork(function* (): SagaIterator {
    yield take(AuthActionTypeKeys.DELETE_MY_ACCOUNT_SUCCESS);
  });
  let unsubscribe = () => {};
  try {
    const recorder: Recorder = yield call(loadRecorder);
    const copyStatus = () => {
      const { status } = recorder.getRide();
      if (status !== store.getState().tracking.status) store.dispatch(actionCreators.toggleTracking(status));
    };
    unsubscribe = recorder.subscribe(copyStatus);
    yield call(recorder.restore, user.profile);
    copyStatus();
    // A logout cancels this worker before that.
    yield join(accountDeletion);
  } finally {
    unsubscribe();
    const isDeleted = !accountDeletion.isRunning();
    // The ride has to be paused even if the recorder is still loading.
    loadRecorder()
      .then(({ clear, signOut }) => Promise.all([isDeleted && clear(user.profile), signOut(user.profile)]))
      .catch(logger.error);
  }
}

const getAuth = ({ auth }: RootState) => auth;
