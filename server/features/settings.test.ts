/*
 * Saves settings in several steps on a fresh server and compares the final result with the
 * defaults, so that a lost or unwanted change shows up.
 */
import { ActionTypes } from '../../src/model/commands';
import { startTestServices, type TestServices } from '../testServices';
import { defaultSettings } from './settings';

let brumo: TestServices;
beforeEach(async () => {
  brumo = await startTestServices();
});
afterEach(() => brumo.close());

test('settings are saved in parts, and channels one by one', async () => {
  const ada = await brumo.signUp('ada');
  const save = async (data: object) => (await ada.command(ActionTypes.SAVE_SETTINGS, data)).status;
  const muted = { domain: 'likes', subscribed: false };

  expect(await save({ isMetric: true })).toBe(204);
  expect(await save({ channels: { likes: muted } })).toBe(204);
  // The refused theme must leave no trace: the comparison below expects the default one.
  expect(await save({ theme: 'pink' })).toBe(422);

  const { channels } = defaultSettings;
  // The unit from the first save has survived the second, and only one channel differs.
  expect((await ada.request('GET v1/profiles/settings')).body).toEqual({
    ...defaultSettings,
    isMetric: true,
    channels: { ...channels, likes: muted },
  });
});
