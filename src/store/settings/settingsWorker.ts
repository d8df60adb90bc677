import type { AxiosResponse } from 'axios';
import type { SagaIterator } from 'redux-saga';
import { all, call, put, select, takeLatest } from 'redux-saga/effects';
import { createAction } from '@/api/actions';
import { fetchSettings } from '@/api/profiles';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import type { SettingsState } from '@/model/records';
import { profileActionTypeKeys } from '@/store/myProfile/profileSlice';
import type { RootState } from '@/store/state';
import { actionCreators, settingsActionKeys } from './settingsSlice';

/** Keeps the rider's settings in step with the server, whose copy holds. */
export function* watchSettingsSaga(): SagaIterator {
  /** While a change is on its way, what the server answers is older than what the rider sees. */
  let isSaving = false;

  yield all([
    takeLatest(settingsActionKeys.SAVE_SETTINGS, save),
    takeLatest(settingsActionKeys.GET_SETTINGS, load),
    takeLatest(profileActionTypeKeys.FETCH_MY_PROFILE_SUCCESS, load),
  ]);

  function* save({ settings }: ReturnType<typeof actionCreators.saveSettings>): SagaIterator {
    isSaving = true;
    try {
      yield call(createAction, ActionTypes.SAVE_SETTINGS, settings);
    } catch (error) {
      logger.error(error);
    } finally {
      isSaving = false;
      yield put(actionCreators.getSettings());
    }
  }

  function* load(): SagaIterator {
    const isSignedIn: boolean = yield select((state: RootState) => Boolean(state.auth.accessToken));
    if (!isSignedIn) return;
    try {
      const { data }: AxiosResponse<Partial<SettingsState>> = yield call(fetchSettings);
      // The change asks again as soon as it has arrived.
      if (!isSaving) yield put(actionCreators.setSettings(data));
    } catch (error) {
      logger.error(error);
    }
  }
}
