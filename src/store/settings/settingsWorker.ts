import type { Store } from '@reduxjs/toolkit';
import type { AxiosResponse } from 'axios';
import type { SagaIterator } from 'redux-saga';
import { all, call, getContext, put, select, takeEvery, takeLatest } from 'redux-saga/effects';
import { fetchSettings } from '@/api/profiles';
import { logger } from '@/core/logger';
import type { SettingsState } from '@/model/records';
import { type Choice, choose } from '@/store/choices';
import { profileActionTypeKeys } from '@/store/myProfile/profileSlice';
import type { RootState } from '@/store/state';
import { type Change, channel, setting } from './settingChoices';
import { actionCreators, settingsActionKeys } from './settingsSlice';

/** Keeps the rider's settings in step with the server, whose copy holds. */
export function* watchSettingsSaga(): SagaIterator {
  yield all([
    takeEvery(settingsActionKeys.SAVE_SETTINGS, save),
    takeLatest(settingsActionKeys.GET_SETTINGS, load),
    takeLatest(profileActionTypeKeys.FETCH_MY_PROFILE_SUCCESS, load),
  ]);
}

function* save({ settings }: ReturnType<typeof actionCreators.saveSettings>): SagaIterator {
  const store: Store<RootState> = yield getContext('store');
  try {
    yield all(changesOf(settings).map(([choice, change]) => call(choose<Change>, store, choice, change)));
  } catch (error) {
    logger.error(error);
    // Without an answer nobody knows what holds.
    yield put(actionCreators.getSettings());
  }
}

function* load(): SagaIterator {
  const isSignedIn: boolean = yield select((state: RootState) => Boolean(state.auth.accessToken));
  if (!isSignedIn) return;
  try {
    const { data }: AxiosResponse<Partial<SettingsState>> = yield call(fetchSettings);
    yield put(actionCreators.setSettings(data));
  } catch (error) {
    logger.error(error);
  }
}

/** Each setting is a choice of its own, and so is each channel: none takes another's place on the way to the server. */
const changesOf = ({
  channels = {},
  ...others
}: Change = {}): readonly (readonly [Choice<Change>, Change])[] => [
  ...Object.entries(others).map(([name, value]) => [setting(name), { [name]: value }] as const),
  ...Object.entries(channels).map(
    ([name, value]) => [channel(name), { channels: { [name]: value } }] as const,
  ),
];
