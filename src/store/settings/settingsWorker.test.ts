/** @localServices */
import { connectSession } from '@/api/http';
import { setCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { Themes } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import type { SettingsState } from '@/model/records';
import { createBrumoStore } from '@/store';
import { actionCreators as session } from '@/store/auth/authSlice';
import { localServices } from '../../../test/localServices';
import { actionCreators, initialState } from './settingsSlice';

const { store, persistor } = createBrumoStore();
const shown = () => store.getState().settings;
let rider: string;

beforeAll(async () => {
  jest.useRealTimers();
  connectSession({
    getAccessToken: () => store.getState().auth.accessToken,
    renewAccessToken: async () => null,
  });
  const ada = await localServices.signUp('ada');
  rider = ada.id;
  setCurrentUserId(rider);
  store.dispatch(session.loginSuccess(ada.session));
});

const onServer = () => localServices.services.tables.settings.get(rider);
const stage = (request: string, fault: object) =>
  localServices.ask('POST ../local/faults', { request, ...fault });
const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

test('a muted channel mutes no other, here, on the server and after a restart', async () => {
  const likes = { domain: ChannelDomains.likes, subscribed: false };
  store.dispatch(actionCreators.saveSettings({ channels: { likes } }));
  const channels = { ...initialState.channels, likes };
  expect(shown().channels).toEqual(channels);
  await wait(100);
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
  await wait(20);
  await stage('SAVE_SETTINGS', { delayMs: 100 });
  store.dispatch(actionCreators.saveSettings({ theme: Themes.dark }));
  store.dispatch(actionCreators.getSettings());
  await wait(200);
  stop();
  const themes = seen.map(({ theme }) => theme);
  expect(themes.slice(themes.indexOf(Themes.dark))).not.toContain(Themes.light);
  expect(onServer()).toMatchObject({ isMetric: true, theme: Themes.dark });
});

test('a change that the server refuses is taken back, unless nobody knows what holds', async () => {
  jest.spyOn(logger, 'error').mockReturnValue();
  await stage('SAVE_SETTINGS', { status: 500, times: 2 });
  store.dispatch(actionCreators.saveSettings({ videoAutoplay: false }));
  expect(shown().videoAutoplay).toBe(false);
  await wait(100);
  expect(shown().videoAutoplay).toBe(true);

  await stage('GET api/v1/profiles/settings', { status: 500 });
  store.dispatch(actionCreators.saveSettings({ videoAutoplay: false }));
  await wait(100);
  expect(shown().videoAutoplay).toBe(false);
});
