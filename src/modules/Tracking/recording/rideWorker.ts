import type { Store } from '@reduxjs/toolkit';
import type { SagaIterator, Task } from 'redux-saga';
import { call, fork, getContext, join, select, take } from 'redux-saga/effects';
import { logger } from '@/core/logger';
import { AuthActionTypeKeys, hasSession } from '@/store/auth/authSlice';
import type { RootState } from '@/store/state';
import { actionCreators } from '../trackingSlice';
import { loadRecorder } from './loadRecorder';

type Recorder = Awaited<ReturnType<typeof loadRecorder>>;

/** Hands the signed-in rider's ride to the recorder, and tells the rest of the application how it stands with it. */
export function* watchRide(): SagaIterator {
  const store: Store<RootState> = yield getContext('store');
  if (!hasSession(yield select(getAuth))) {
    yield take([AuthActionTypeKeys.LOGIN_SUCCESS, AuthActionTypeKeys.AUTO_LOGIN_SUCCESS]);
  }
  const { user }: RootState['auth'] = yield select(getAuth);
  // The account may be gone before its ride was looked for.
  const account: Task = yield fork(function* (): SagaIterator {
    yield take(AuthActionTypeKeys.DELETE_MY_ACCOUNT_SUCCESS);
  });
  let unsubscribe = () => {};
  try {
    const recorder: Recorder = yield call(loadRecorder);
    const mirror = () => {
      const { status } = recorder.getRide();
      if (status !== store.getState().tracking.status) store.dispatch(actionCreators.toggleTracking(status));
    };
    unsubscribe = recorder.subscribe(mirror);
    yield call(recorder.restore, user.profile);
    mirror();
    // The rider's logout ends this worker before.
    yield join(account);
  } finally {
    unsubscribe();
    const isDeleted = !account.isRunning();
    // Even if the recorder is still being loaded, the ride has to know that its rider left.
    loadRecorder()
      .then(({ clear, leave }) => Promise.all([isDeleted && clear(user.profile), leave(user.profile)]))
      .catch(logger.error);
  }
}

const getAuth = ({ auth }: RootState) => auth;
