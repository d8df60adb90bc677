/** @localServices */
import * as actions from '@/api/actions';
import * as profiles from '@/api/profiles';
import { logger } from '@/core/logger';
import { Themes } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import type { SettingsState } from '@/model/records';
import { createBrumoStore } from '@/store';
import { actionCreators as session } from '@/store/auth/authSlice';
import { reset } from '@/store/resetAction';
import { actAs } from '../../../test/actAs';
import { holdNext } from '../../../test/holdNext';
import { localServices, stageFault } from '../../../test/localServices';
import { until } from '../../../test/until';
import { actionCreators, initialState } from './settingsSlice';

const { store, persistor } = createBrumoStore();
const shown = () => store.getState().settings;
const fetched = jest.spyOn(profiles, 'fetchSettings');
let rider: string;

beforeAll(async () => {
  const ada = await actAs('ada');
  rider = ada.id;
  store.dispatch(session.loginSuccess(ada.session));
  await answers(1);
});
beforeEach(() => fetched.mockClear());
afterAll(() => store.dispatch(reset()));

/** Waits until the server was asked for the settings so many times, and has answered. */
async function answers(count: number) {
  await until(() => fetched.mock.calls.length === count);
  await Promise.allSettled(fetched.mock.results.map(({ value }) => value));
}

const onServer = () => localServices.services.tables.settings.get(rider);

test('a muted channel mutes no other, here, on the server and after a restart', async () => {
  const likes = { domain: ChannelDomains.likes, subscribed: false };
  store.dispatch(actionCreators.saveSettings({ channels: { likes } }));
  const channels = { ...initialState.channels, likes };
  expect(shown().channels).toEqual(channels);
  await answers(1);
  expect(shown().channels).toEqual(channels);
  expect(onServer()?.channels).toMatchObject({ likes });

  await persistor.flush();
  const restarted = createBrumoStore();
  await restarted.persistor.flush();
  expect(restarted.store.getState().settings).toEqual(shown());
});

test('a switch does not jump back while the next one is on its way', async () => {
  const seen: SettingsState[] = [];
  const stop = store.subscribe(() => seen.push(shown()));
  store.dispatch(actionCreators.saveSettings({ isMetric: true }));
  await answers(1);
  const letGo = holdNext(jest.spyOn(actions, 'createAction'));
  store.dispatch(actionCreators.saveSettings({ theme: Themes.dark }));
  store.dispatch(actionCreators.getSettings());
  await answers(2);
  letGo();
  await answers(3);
  stop();
  const themes = seen.map(({ theme }) => theme);
  expect(themes.slice(themes.indexOf(Themes.dark))).not.toContain(Themes.light);
  expect(onServer()).toMatchObject({ isMetric: true, theme: Themes.dark });
});

test('a change that the server refuses is taken back, unless nobody knows what holds', async () => {
  jest.spyOn(logger, 'error').mockReturnValue();
  await stageFault('SAVE_SETTINGS', { status: 500, times: 2 });
  store.dispatch(actionCreators.saveSettings({ videoAutoplay: false }));
  expect(shown().videoAutoplay).toBe(false);
  await until(() => shown().videoAutoplay);

  await stageFault('GET api/v1/profiles/settings', { status: 500 });
  store.dispatch(actionCreators.saveSettings({ videoAutoplay: false }));
  await answers(2);
  expect(shown().videoAutoplay).toBe(false);
});
