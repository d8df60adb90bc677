/*
 * Sends changes of the own profile to the server and reports the outcome to the store. Each
 * request runs in a saga wrapped by `catchFailure`, which gets the action to show when it fails.
 * Saves use `takeLatest`, so a newer one cancels the saga of an older one of its type. Following
 * uses `takeEvery`, because requests for different riders must not cancel each other.
 */
import type { SagaIterator } from 'redux-saga';
import { call, type ForkEffect, put, takeEvery, takeLatest } from 'redux-saga/effects';
import * as api from '@/api/profiles';
import { sendInOrder } from '@/api/sendInOrder';
import { deleteBike, termsOfServiceAgreement, toggleMarketingOption } from '@/api/unused/ownProfile';
import { catchFailure } from '../catchFailure';
import { actionCreators as loading } from '../loadingSlice';
import { actionCreators as myProfile } from '../myProfile/profileSlice';
import { showConfirmedFields } from '../myProfile/profileUpdate';
import { actionCreators as notificationBar } from '../notificationBar/notificationBarSlice';
import { retrySaga } from '../retrySaga';
import { unusedActionTypeKeys as keys, type unusedActionCreators } from './profileActions';

/**
 * Derives a saga's parameter from the creator of its action, so the two cannot drift apart.
 */
type Request<Name extends keyof typeof unusedActionCreators> = ReturnType<
  (typeof unusedActionCreators)[Name]
>;

/** Handles the requests of the profile worker that nothing dispatches. */
export function watchUnusedRequests(): readonly ForkEffect[] {
  const { addError } = notificationBar;
  // Returns an action creator that ignores its arguments, so the rider reads this text instead of
  // the error's own.
  const showText = (text: string) => () => addError(text);
  return [
    takeLatest(keys.DELETE_BIKE_REQUEST, catchFailure(requestDeleteBike, addError)),
    takeLatest(
      keys.SAVE_PROFILE_REQUEST,
      catchFailure(requestSaveProfile, showText("Sorry, your changes couldn't be saved.")),
    ),
    takeEvery(keys.FOLLOW_REQUEST, catchFailure(follow, showText("Couldn't follow user right now"))),
    takeEvery(keys.UNFOLLOW_REQUEST, catchFailure(unfollow, showText("Couldn't unfollow user right now"))),
    takeLatest(keys.SAVE_FACEBOOK_ID_REQUEST, catchFailure(saveFacebookId, addError)),
    takeLatest(
      keys.TOGGLE_MARKETING_OPTION,
      catchFailure(saveMarketingOption, myProfile.toggleMarketingReset),
    ),
    takeLatest(keys.TOSAGREEMENT_UPDATE, catchFailure(saveTermsAgreement)),
  ];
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
    // Thrown again so that `catchFailure` still shows the message. It also skips the steps below,
    // so the form stays open.
    throw error;
  }
  yield put(myProfile.setIsNotLoading());
  // Must come before `goBack`, so that the previous screen already finds the new values.
  yield put(myProfile.saveProfileSuccess(profileObj));
  // `put` does not wait for the reload, so the form closes without it.
  yield put(myProfile.requestMyProfile(profileObj._id));
  // Passing `navigation` along keeps it as `this` within `goBack`.
  if (navigation) yield call([navigation, navigation.goBack]);
  yield put(loading.setNotLoading());
}

function* requestDeleteBike({ bikeId }: Request<'deleteBike'>): SagaIterator {
  // The server comes first: if it fails, the bike stays in the store.
  yield call(deleteBike, bikeId);
  yield put(myProfile.deleteBikeSuccess(bikeId));
}

function* follow({ profileId }: Request<'requestFollow'>): SagaIterator {
  yield call(api.requestFollow, profileId);
}

function* unfollow({ profileId }: Request<'requestUnfollow'>): SagaIterator {
  yield call(api.requestUnfollow, profileId);
}

function* saveFacebookId({ facebookId }: Request<'saveFacebookId'>): SagaIterator {
  yield* retrySaga(api.saveProfile, { facebookId });
  yield put(myProfile.saveFacebookIdSuccess());
}

function* saveMarketingOption({ payload }: Request<'toggleMarketingOption'>): SagaIterator {
  // The request is wrapped in a function, so it does not start before `sendInOrder` calls it.
  yield* retrySaga(sendInOrder, 'marketing option', () => toggleMarketingOption(payload));
  // Reached only after a success. If a newer choice has cancelled this saga, the older one is not
  // shown as confirmed.
  yield* showConfirmedFields({ marketingAgreements: payload });
}

function* saveTermsAgreement({ payload }: Request<'tosAgreementUpdate'>): SagaIterator {
  yield* retrySaga(termsOfServiceAgreement, payload);
  yield* showConfirmedFields({ TOSAgreements: payload });
}
