import type { Store, UnknownAction } from '@reduxjs/toolkit';
import type { SagaIterator } from 'redux-saga';
import { all, call, getContext, put, select, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import { deleteBike } from '@/api/bikes';
import type { HttpResponse } from '@/api/http';
import * as api from '@/api/profiles';
import { sendInOrder } from '@/api/sendInOrder';
import { hasViewedTutorial, termsOfServiceAgreement, toggleMarketingOption } from '@/api/session';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import type { RiderProfile, RidingStyle } from '@/model/records';
import { actionTypeKeys, actionCreators as profiles } from '../domain/profiles';
import { actionCreators as loading } from '../loadingSlice';
import { actionCreators as notificationBar } from '../notificationBar/notificationBarSlice';
import { showConfirmed } from '../optimisticUpdate';
import { isDeletedForGood, retrySaga } from '../retrySaga';
import { actionCreators as settings } from '../settings/settingsSlice';
import type { RootState } from '../state';
import { profileActionTypeKeys as keys, actionCreators as myProfile } from './profileSlice';
import { profileUpdate } from './profileUpdate';

type Request<Name extends keyof typeof myProfile> = ReturnType<(typeof myProfile)[Name]>;
type RiderRequest = ReturnType<typeof profiles.requestAProfile>;

/** Handles the requests about profiles. With `takeLatest`, a new request cancels the one before. */
export function* watchProfileSaga(): SagaIterator {
  const { addError } = notificationBar;
  const showText = (text: string) => () => addError(text);
  yield all([
    takeLatest(keys.DELETE_BIKE_REQUEST, catchFailure(requestDeleteBike, addError)),
    takeLatest(keys.FETCH_MY_PROFILE_REQUEST, fetchMyProfile),
    takeEvery(actionTypeKeys.FETCH_A_PROFILE_REQUEST, ignoreDuplicates(fetchRider)),
    takeLatest(
      keys.SAVE_PROFILE_REQUEST,
      catchFailure(requestSaveProfile, showText("Sorry, your changes couldn't be saved.")),
    ),
    takeEvery(keys.FOLLOW_REQUEST, catchFailure(follow, showText("Couldn't follow user right now"))),
    takeEvery(keys.NETWORK_REQUEST, catchFailure(fetchNetwork)),
    takeLeading(keys.FETCH_RIDING_STYLES, catchFailure(fetchRidingStyles)),
    takeEvery(keys.UNFOLLOW_REQUEST, catchFailure(unfollow, showText("Couldn't unfollow user right now"))),
    takeLatest(keys.SAVE_FACEBOOK_ID_REQUEST, catchFailure(saveFacebookId, addError)),
    takeLatest(keys.HAS_VIEWED_TUTORIAL_REQUEST, catchFailure(saveTutorialViewed)),
    takeLatest(
      keys.TOGGLE_MARKETING_OPTION,
      catchFailure(saveMarketingOption, myProfile.toggleMarketingReset),
    ),
    takeLatest(keys.TOSAGREEMENT_UPDATE, catchFailure(saveTermsAgreement)),
  ]);
}

/** Logs a failure and dispatches the action that `toAction` returns for it. A failure never ends the worker. */
const catchFailure = <Action>(
  work: (action: Action) => SagaIterator,
  toAction?: (error: unknown) => UnknownAction,
) =>
  function* (action: Action): SagaIterator {
    try {
      yield* work(action);
    } catch (error) {
      logger.error(error);
      if (toAction) yield put(toAction(error));
    }
  };

function* fetchMyProfile({ profileId }: Request<'requestMyProfile'>): SagaIterator {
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
      // With a profile that is loaded already, the rider can continue, so the failure is not shown.
      const isMissing: boolean = yield select((state: RootState) => state.myProfile.initial);
      if (isMissing) yield put(notificationBar.addError(error));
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
    if (isDeletedForGood(error)) yield put(profiles.updateProfile({ _id: profileId, isDeleted: true }));
  }
}

function* requestSaveProfile({
  profileObj,
  existingProfile,
  navigation,
}: Request<'saveProfile'>): SagaIterator {
  try {
    yield* retrySaga(api.saveProfile, { profileObj, existingProfile });
  } catch (error) {
    // Enables the form again.
    yield put(myProfile.setIsNotLoading());
    throw error;
  }
  yield put(myProfile.setIsNotLoading());
  yield put(myProfile.saveProfileSuccess(profileObj));
  yield put(myProfile.requestMyProfile(profileObj._id));
  if (navigation) yield call([navigation, navigation.goBack]);
  yield put(loading.setNotLoading());
}

function* requestDeleteBike({ bikeId }: Request<'deleteBike'>): SagaIterator {
  yield call(deleteBike, bikeId);
  yield put(myProfile.deleteBikeSuccess(bikeId));
}

function* follow({ profileId }: Request<'requestFollow'>): SagaIterator {
  yield call(api.requestFollow, profileId);
}

function* unfollow({ profileId }: Request<'requestUnfollow'>): SagaIterator {
  yield call(api.requestUnfollow, profileId);
}

function* fetchNetwork(): SagaIterator {
  const { data }: HttpResponse<api.NetworkResponse> = yield call(api.requestNetwork);
  yield put(myProfile.networkResponse(data));
}

function* fetchRidingStyles(): SagaIterator {
  const { data }: HttpResponse<readonly RidingStyle[]> = yield call(api.fetchRidingStyles);
  yield put(myProfile.fetchRidingStylesSuccess(data));
}

function* saveFacebookId({ facebookId }: Request<'saveFacebookId'>): SagaIterator {
  yield* retrySaga(api.saveProfile, { facebookId });
  yield put(myProfile.saveFacebookIdSuccess());
}

function* saveTutorialViewed(): SagaIterator {
  yield* retrySaga(hasViewedTutorial);
  yield put(myProfile.hasViewedTutorialSuccess());
  yield* showConfirmedFields({ viewedTutorial: true });
}

function* saveMarketingOption({ payload }: Request<'toggleMarketingOption'>): SagaIterator {
  yield* retrySaga(sendInOrder, 'marketing option', () => toggleMarketingOption(payload));
  yield* showConfirmedFields({ marketingAgreements: payload });
}

function* saveTermsAgreement({ payload }: Request<'tosAgreementUpdate'>): SagaIterator {
  yield* retrySaga(termsOfServiceAgreement, payload);
  yield* showConfirmedFields({ TOSAgreements: payload });
}

/** Protects what the server has just accepted from an older response with the whole profile. */
function* showConfirmedFields(fields: Partial<RiderProfile>): SagaIterator {
  const store: Store<RootState> = yield getContext('store');
  showConfirmed(store, profileUpdate(...(Object.keys(fields) as (keyof RiderProfile)[])), fields);
}
