import type { Store, UnknownAction } from '@reduxjs/toolkit';
import type { SagaIterator } from 'redux-saga';
import { all, call, getContext, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import type { HttpResponse } from '@/api/http';
import * as api from '@/api/profiles';
import { hasViewedTutorial } from '@/api/session';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import type { RidingStyle } from '@/model/records';
import { catchFailure } from '../catchFailure';
import { actionCreators as posts } from '../domain/posts';
import { actionTypeKeys, actionCreators as profiles } from '../domain/profiles';
import { actionCreators as loading } from '../loadingSlice';
import { actionCreators as notificationBar } from '../notificationBar/notificationBarSlice';
import { isDeletedForGood, retrySaga } from '../retrySaga';
import { actionCreators as settings } from '../settings/settingsSlice';
import type { RootState } from '../state';
import { watchUnusedRequests } from '../unused/profileWorker';
import { profileActionTypeKeys as keys, actionCreators as myProfile } from './profileSlice';
import { showConfirmedFields } from './profileUpdate';

type Request<Name extends keyof typeof myProfile> = ReturnType<(typeof myProfile)[Name]>;
type RiderRequest = ReturnType<typeof profiles.requestAProfile>;

/** Handles the requests about profiles. With `takeLatest`, a new request cancels the one before. */
export function* watchProfileSaga(): SagaIterator {
  yield all([
    takeLatest(keys.FETCH_MY_PROFILE_REQUEST, fetchMyProfile),
    takeEvery(actionTypeKeys.FETCH_A_PROFILE_REQUEST, ignoreDuplicates(fetchRider)),
    takeEvery(keys.NETWORK_REQUEST, catchFailure(fetchNetwork)),
    takeLeading(keys.FETCH_RIDING_STYLES, catchFailure(fetchRidingStyles)),
    takeLatest(keys.HAS_VIEWED_TUTORIAL_REQUEST, catchFailure(saveTutorialViewed)),
    ...watchUnusedRequests(),
  ]);
}

function* fetchMyProfile({
  profileId,
  isManual,
}: Request<'requestMyProfile' | 'reloadMyProfile'>): SagaIterator {
  try {
    const { data } = yield* retryWithFetchError(api.fetchMyProfile, myProfile.setFetchError);
    yield put(myProfile.updateMyProfile({ ...data, initial: false, fetchError: undefined }));
    // What has changed on another device may be a setting.
    yield put(settings.getSettings());
  } catch (error) {
    logger.error(error);
    if (isDeletedForGood(error)) {
      if (profileId) yield put(profiles.updateProfile({ _id: profileId, isDeleted: true }));
    } else {
      // Chats and push messages also fetch the profile. If it is loaded already, the rider can continue.
      const isMissing: boolean = yield select((state: RootState) => state.myProfile.initial);
      if (isMissing || isManual) yield put(notificationBar.addError(error));
    }
  }
  yield put(loading.setNotLoading());
}

/** Like `retrySaga`, but stores each failure at once, since the next try may take long. */
function* retryWithFetchError<Result>(
  request: () => Promise<Result>,
  setFetchError: (error: unknown) => UnknownAction,
): SagaIterator<Result> {
  const store: Store<RootState> = yield getContext('store');
  return yield* retrySaga(async () => {
    try {
      return await request();
    } catch (error) {
      if (!(error instanceof SessionEnded)) store.dispatch(setFetchError(error));
      throw error;
    }
  });
}

/** Fetches several riders at the same time, but ignores a request for a rider who is being fetched already. */
function ignoreDuplicates(work: (request: RiderRequest) => SagaIterator) {
  const pending = new Set<string>();
  return function* (request: RiderRequest): SagaIterator {
    const { profileId } = request;
    if (pending.has(profileId)) return;
    pending.add(profileId);
    try {
      yield* work(request);
    } finally {
      pending.delete(profileId);
    }
  };
}

/** The failure is stored with the rider: only screens that show this rider display it. */
function* fetchRider({ profileId }: RiderRequest): SagaIterator {
  try {
    const { data } = yield* retryWithFetchError(
      () => api.fetchProfile(profileId),
      (error) => profiles.setFetchError(profileId, error),
    );
    const update = profiles.updateProfileApi(data);
    if (update) yield put(update);
  } catch (error) {
    logger.error(error);
    if (!isDeletedForGood(error)) return;
    yield put(profiles.updateProfile({ _id: profileId, isDeleted: true }));
    // The posts of a rider who has left disappear as those of a blocked one do.
    yield put(posts.blocksUpdated([{ _id: profileId }]));
  }
}

function* fetchNetwork(): SagaIterator {
  const { data }: HttpResponse<api.NetworkResponse> = yield call(api.requestNetwork);
  yield put(myProfile.networkResponse(data));
}

function* fetchRidingStyles(): SagaIterator {
  const { data }: HttpResponse<readonly RidingStyle[]> = yield call(api.fetchRidingStyles);
  yield put(myProfile.fetchRidingStylesSuccess(data));
}

function* saveTutorialViewed(): SagaIterator {
  yield* retrySaga(hasViewedTutorial);
  yield put(myProfile.hasViewedTutorialSuccess());
  yield* showConfirmedFields({ viewedTutorial: true });
}
