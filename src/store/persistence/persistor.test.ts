/** @localServices */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Paths } from 'expo-file-system';
import * as SecureStore from 'expo-secure-store';
import { connectSession } from '@/api/sessionConnection';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import type { SignInResult } from '@/model/records';
import { keyValueStore } from '@/platform/keyValueStore';
import * as otherTabs from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import { actionCreators as session, initialState as signedOut } from '@/store/auth/authSlice';
import { actionCreators as drafts } from '@/store/draftsSlice';
import { profileActionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import { reset } from '@/store/resetAction';
import { initialState as defaultSettings, actionCreators as settings } from '@/store/settings/settingsSlice';
import { localServices } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { until } from '../../../test/until';

const ENTRIES = ['auth', 'settings', 'posts', 'myProfile'];
const readDisk = () => Promise.all(ENTRIES.map(keyValueStore.get));
const SECRETS = ['session.accessToken', 'session.refreshToken', 'session.firebaseToken'];
const readSecrets = () => Promise.all(SECRETS.map(secureStore.get));
const noSecrets = [null, null, null];

/** Starts the application with what is stored on the device. */
async function start() {
  const brumo = createBrumoStore();
  if (!brumo.persistor.isRestored()) await new Promise<void>((done) => brumo.persistor.onRestored(done));
  return brumo;
}

let ada: SignInResult;

beforeAll(async () => {
  ada = (await localServices.signUp('ada')).session;
  connectSession({
    getRiderId: () => ada.user.profile,
    getAccessToken: () => ada.accessToken,
    refreshAccessToken: async () => null,
  });
});

beforeEach(() => {
  jest.restoreAllMocks();
});

async function signInAndQuit() {
  const { store, persistor } = await start();
  store.dispatch(session.setFirstSession(true));
  store.dispatch(session.loginSuccess(ada));
  store.dispatch(myProfile.updateMyProfile({ username: 'ada', following: [{ _id: 'tomas' }], bio: 'Rides' }));
  store.dispatch(settings.setSettings({ muteVideo: false }));
  await persistor.flush();
  persistor.pause();
  // Cancels the requests that are still running.
  store.dispatch(reset());
}

test('a restart restores the session, the settings and the rider, with the tokens from the secure store', async () => {
  await signInAndQuit();
  const { auth, myProfile: profile, settings: restored } = (await start()).store.getState();

  const { accessToken, refreshToken, firebaseToken, user, expiresAt = 0 } = ada;
  expect(auth).toEqual({
    isAuthenticated: true,
    accessToken,
    refreshToken,
    firebaseToken,
    user,
    expiresAt: expiresAt * 1000,
    firstSession: false,
  });
  expect(profile).toMatchObject({
    _id: ada.profile._id,
    username: 'ada',
    following: [{ _id: 'tomas' }],
    bio: '',
  });
  expect(restored).toEqual({ ...defaultSettings, muteVideo: false });

  const secrets = [accessToken, refreshToken, firebaseToken];
  expect(await readSecrets()).toEqual(secrets);
  const disk = String(await readDisk());
  for (const secret of secrets) expect(disk).not.toContain(secret);
});

test.each([
  ['the application was deleted, which leaves its secrets behind', () => keyValueStore.remove('auth')],
  ['a backup restored everything but the secrets', () => Promise.all(SECRETS.map(secureStore.remove))],
  ['the session cannot be read', () => keyValueStore.set('auth', '{"user":')],
])('nobody is signed in after %s', async (_, prepare) => {
  allowLogged('Unexpected end of JSON');
  await signInAndQuit();
  await prepare();
  const { store, persistor } = await start();
  expect(store.getState().auth).toEqual(signedOut);
  expect(store.getState().settings.muteVideo).toBe(false);
  await persistor.flush();
  expect(await readSecrets()).toEqual(noSecrets);
});

test('storage that fails at first is read again', async () => {
  await signInAndQuit();
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(new Error('Busy'));
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(new Error('Busy'));
  const { auth, settings: restored } = (await start()).store.getState();
  expect(auth).toMatchObject({
    accessToken: ada.accessToken,
    refreshToken: ada.refreshToken,
    user: ada.user,
  });
  expect(restored.muteVideo).toBe(false);
});

test.each([
  ['the session', keyValueStore, 'auth'],
  ['its tokens', secureStore, 'session.'],
])('a start that cannot read %s leaves it for the next one', async (_, device, name) => {
  allowLogged('Locked');
  await signInAndQuit();
  const get = device.get;
  const reading = jest.spyOn(device, 'get').mockImplementation(async (entry) => {
    if (entry.startsWith(name)) throw new Error('Locked');
    return get(entry);
  });
  const { store, persistor } = await start();
  expect(store.getState().auth).toEqual(signedOut);
  // As the start does when there is no session.
  store.dispatch(session.logout());
  store.dispatch(settings.setSettings({ isMetric: true }));
  await until(async () => expect(await keyValueStore.get('settings')).toContain('"isMetric":true'));
  await persistor.flush();
  persistor.pause();

  reading.mockRestore();
  expect((await start()).store.getState().auth).toMatchObject({
    accessToken: ada.accessToken,
    refreshToken: ada.refreshToken,
    user: ada.user,
  });
});

test('picked files are found after an update of the application, which moves its folder', async () => {
  const before = 'file:///var/mobile/Containers/Data/Application/C0FFEE/Library/Caches/ImagePicker/pass.jpg';
  const draft = (path: string) => ({ basis: '', form: { localMedia: [{ path }] } });
  await keyValueStore.set('drafts', JSON.stringify({ 'ada/post': draft(before) }));
  const { store } = await start();
  expect(store.getState().drafts).toEqual({ 'ada/post': draft(`${Paths.cache.uri}ImagePicker/pass.jpg`) });
});

test('a logout leaves nothing of the rider on the device, and the notification bar as it is', async () => {
  await signInAndQuit();
  const { store, persistor } = await start();
  store.dispatch(notificationBar.addSuccessMessage('Goodbye'));
  persistor.pause();
  await persistor.purge();
  store.dispatch(settings.setSettings({ muteVideo: true }));
  await persistor.flush();
  expect(await readDisk()).toEqual(ENTRIES.map(() => null));
  expect(await readSecrets()).toEqual(noSecrets);

  store.dispatch(reset());
  persistor.persist();
  await persistor.flush();
  expect(store.getState().notificationBar.successMessage).toBe('Goodbye');
  expect(store.getState().auth).toEqual(signedOut);
  expect(String(await readDisk())).not.toContain(ada.profile._id);
});

test('slow storage gets one write at a time, the newest last', async () => {
  const { store, persistor } = await start();
  await persistor.flush();
  const texts: string[] = [];
  let atOnce = 0;
  jest.spyOn(keyValueStore, 'set').mockImplementation(async (_, text) => {
    atOnce += 1;
    expect(atOnce).toBe(1);
    await new Promise((done) => setTimeout(done, 20));
    texts.push(text);
    atOnce -= 1;
  });
  for (const isMetric of [true, false, true]) {
    store.dispatch(settings.setSettings({ isMetric }));
    await new Promise((done) => setTimeout(done, 5));
  }
  await persistor.flush();
  expect(texts.length).toBeLessThanOrEqual(3);
  expect(texts.at(-1)).toContain('"isMetric":true');
});

test('a failed write is retried, even without a further change', async () => {
  const { store, persistor } = await start();
  await persistor.flush();
  const warn = jest.spyOn(logger, 'warn').mockReturnValue();
  jest.spyOn(keyValueStore, 'set').mockRejectedValueOnce(new Error('The device is full'));
  store.dispatch(drafts.saveDraft('ada/post', { basis: '', form: 'Over the pass' }));
  await persistor.flush();
  expect(warn).toHaveBeenCalled();
  await until(async () => expect(await keyValueStore.get('drafts')).toContain('Over the pass'));
});

test('what another tab stores while this one opens replaces its drafts, and is not written back', async () => {
  const listeners: Record<string, () => void> = {};
  jest.spyOn(otherTabs, 'onStoredByOtherTab').mockImplementation((name, listener) => {
    listeners[name] = listener;
    return () => {};
  });
  await keyValueStore.set('drafts', JSON.stringify({ 'ada/post': { basis: '', form: 'Over the pass' } }));
  const { store, persistor } = await start();
  const changed = { 'ada/ride': { basis: '', form: 'Along the coast' } };
  await keyValueStore.set('drafts', JSON.stringify(changed));
  const write = jest.spyOn(keyValueStore, 'set');
  listeners.drafts?.();
  await until(() => expect(store.getState().drafts).toEqual(changed));
  await persistor.flush();
  expect(write).not.toHaveBeenCalledWith('drafts', expect.anything());
});

test('the application starts even if its storage always fails', async () => {
  allowLogged('Error: No');
  jest.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('No'));
  jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('No'));
  const log = jest.spyOn(logger, 'log').mockReturnValue();
  const { store, persistor } = await start();
  expect(store.getState().settings).toEqual(defaultSettings);
  store.dispatch(settings.setSettings({ muteVideo: false }));
  await persistor.flush();
  expect(JSON.stringify(log.mock.calls)).toContain('Persist write failed');
});
