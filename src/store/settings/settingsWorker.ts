/*
 * Loads the settings into the store on request and after the own profile was fetched. Each of the
 * two watchers cancels only the unfinished load that it started itself.
 */
import type { SagaIterator } from 'redux-saga';
import { all, call, put, select, takeLatest } from 'redux-saga/effects';
import type { HttpResponse } from '@/api/http';
import { fetchSettings } from '@/api/profiles';
import { logger } from '@/core/logger';
import type { SettingsState } from '@/model/records';
import type { RootState } from '@/store/state';
import { unusedActionTypeKeys } from '@/store/unused/profileActions';
import { actionCreators, settingsActionKeys } from './settingsSlice';

/** Fetches the rider's settings from the server. Changes are sent by `saveSettings`. */
export function* watchSettingsSaga(): SagaIterator {
  yield all([
    takeLatest(settingsActionKeys.GET_SETTINGS, loadSettings),
    takeLatest(unusedActionTypeKeys.FETCH_MY_PROFILE_SUCCESS, loadSettings),
  ]);
}

function* loadSettings(): SagaIterator {
  const isSignedIn: boolean = yield select((state: RootState) => Boolean(state.auth.accessToken));
  // Without an access token nothing is requested, and the settings in the store stay as they are.
  if (!isSignedIn) return;
  try {
    const { data }: HttpResponse<Partial<SettingsState>> = yield call(fetchSettings);
    yield put(actionCreators.setSettings(data));
  } catch (error) {
    // The error ends here: thrown further, it would end both watchers for good.
    logger.error(error);
  }
}
