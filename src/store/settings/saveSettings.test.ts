/** @localServices */
import * as pendingRequests from '@/api/pendingRequests';
import * as profiles from '@/api/profiles';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { Themes } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import type { SettingsState } from '@/model/records';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actionCreators as profile } from '@/store/myProfile/profileSlice';
import { reset } from '@/store/resetAction';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { holdNext } from '../../../test/holdNext';
import { holdResponses } from '../../../test/holdResponses';
import { localServices, receivedCommands, stageFault } from '../../../test/localServices';
import { pause, until } from '../../../test/until';
import { saveSettings } from './saveSettings';
import { actionCreators } from './settingsSlice';

/**
 * The tests share this store and run in order, so each starts from the settings that the earlier
 * ones left.
 */
const { store, persistor } = createBrumoStore();
const shown = () => store.getState().settings;
const fetched = jest.spyOn(profiles, 'fetchSettings');
let ada: Phone;

beforeAll(async () => {
  ada = await actAs('ada');
  store.dispatch(session.loginSuccess(ada.session));
  // Logging in leads to a fetch. Its response has to be in before the first test, or it could
  // arrive in the middle of it.
  await until(() => fetched.mock.calls.length === 1);
  await fetched.mock.results[0]?.value;
});
afterAll(async () => {
  // Waits for the fetches still under way, so that none of them ends after the reset.
  await Promise.all(fetched.mock.results.map(({ value }) => value));
  store.dispatch(reset());
});

const onServer = () => localServices.services.tables.settings.get(ada.id);

test('a muted channel mutes no other, here, on the server and after a restart', async () => {
  const likes = { domain: ChannelDomains.likes, subscribed: false };
  // Computed before the change: all channels as they are shown now, with only `likes` replaced.
  // The call below passes `likes` alone.
  const channels = { ...shown().channels, likes };
  await saveSettings(store, { channels: { likes } });
  expect(shown().channels).toEqual(channels);
  expect(onServer()?.channels).toEqual(channels);

  await persistor.flush();
  const restarted = createBrumoStore();
  // The persistor runs its tasks one after the other, and restoring is the first. When this flush
  // resolves, the new store therefore has what the first one wrote.
  await restarted.persistor.flush();
  expect(restarted.store.getState().settings).toEqual(shown());
});

// Each row ends in a fetch: saving any setting is followed by one, and so is the request for the
// profile. The rows expect false and then true, so the second cannot pass on the value that the
// first has left.
test.each([
  ['after the next change', false, () => void saveSettings(store, { isMetric: false })],
  ["when the rider's profile is fetched", true, () => void store.dispatch(profile.requestMyProfile())],
])('what was changed on another device arrives %s', async (_, videoAutoplay, act) => {
  await ada.command(ActionTypes.SAVE_SETTINGS, { videoAutoplay });
  act();
  await until(() => shown().videoAutoplay === videoAutoplay);
});

test('a channel for which the server has no setting stays as it was', () => {
  const before = shown();
  // `likes` exists in the state and must keep its setting; `post-a` does not, and must not appear
  // with null. The cast lets the nulls past the type.
  store.dispatch(actionCreators.setSettings({ channels: { likes: null, 'post-a': null } } as never));
  expect(shown()).toEqual(before);
});

test('several changes at once, with slow responses out of order: the last choices stay visible', async () => {
  const seen: SettingsState[] = [];
  await stageFault('SAVE_SETTINGS', { delayMs: 200 });
  // This fetch starts before the choices are made, and its response is released only when the
  // server has them all. What it brings by then is out of date.
  const late = await holdResponses(async () => store.dispatch(actionCreators.getSettings()));
  for (const theme of [Themes.dark, Themes.light, Themes.dark]) {
    void saveSettings(store, { theme });
    // 20 ms is short against the staged delay of 200 ms, so the next choice is made while a
    // command is still under way.
    await pause(20);
  }
  void saveSettings(store, { isMetric: true });
  const expected = { isMetric: true, theme: Themes.dark };
  // Subscribes after the last choice, so each state seen from here on must have both values. The
  // timer reads the state after the running code has finished, which leaves out states that are
  // replaced within the same step.
  const stop = store.subscribe(() => setTimeout(() => seen.push(shown()), 0));
  await until(() => expect(onServer()).toMatchObject(expected));
  await late.release();
  await pause();
  stop();
  // Compares each sample with the same expectation, so a single flicker to the light theme fails
  // the test.
  expect(seen).toEqual(seen.map(() => expect.objectContaining(expected)));
  expect(onServer()).toMatchObject(expected);
});

test('a server that executes commands later takes no choice back, and has the last word after that', async () => {
  // The command is accepted, but `commandsExecuted` stays pending until `execute` is called. Until
  // then a fetch may still return settings from before the command.
  const execute = holdNext(jest.spyOn(pendingRequests, 'commandsExecuted').mockResolvedValue());
  // Fetches once more, waits for that latest response, and gives it time to reach the store before
  // the theme is read.
  const read = async () => {
    store.dispatch(actionCreators.getSettings());
    await fetched.mock.results.at(-1)?.value;
    await pause();
    return shown().theme;
  };
  await saveSettings(store, { theme: Themes.light });
  // Gives the server another theme than the rider chose, so that the theme on screen tells whose
  // value counts: light while the command is pending, dark afterwards.
  localServices.services.tables.settings.update(ada.id, { theme: Themes.dark });
  expect(await read()).toBe(Themes.light);
  execute();
  await until(async () => expect(await read()).toBe(Themes.dark));
});

test('settings that are changed together go in one command, and a change during the request is kept', async () => {
  const channel = (domain: ChannelDomains, subscribed: boolean) => ({ [domain]: { domain, subscribed } });
  const { comments, followers, messages } = ChannelDomains;
  const all = (subscribed: boolean) => ({
    channels: Object.assign({}, ...[comments, followers, messages].map((name) => channel(name, subscribed))),
  });
  // The list also contains the commands of the tests above, so only those after this count are
  // compared.
  const earlier = (await receivedCommands(ActionTypes.SAVE_SETTINGS)).length;
  await stageFault('SAVE_SETTINGS', { delayMs: 200 });
  // Three channels are three optimistic updates, but they share one command. The second save comes
  // 20 ms later, during the delay, and turns `comments` on again.
  const saved = [saveSettings(store, all(false))];
  await pause(20);
  saved.push(saveSettings(store, { channels: channel(comments, true) }));
  await Promise.all(saved);

  const sent = (await receivedCommands(ActionTypes.SAVE_SETTINGS)).slice(earlier);
  expect(sent.map(({ data }) => data)).toEqual([all(false), { channels: channel(comments, true) }]);
  // The later spread wins: `comments` ends up subscribed, while `followers` and `messages` stay
  // muted.
  const expected = { ...all(false).channels, ...channel(comments, true) };
  expect(shown().channels).toMatchObject(expected);
  expect(onServer()?.channels).toMatchObject(expected);
});

test('a change that the server refuses is rolled back', async () => {
  await stageFault('SAVE_SETTINGS', { status: 500 });
  const saving = saveSettings(store, { videoAutoplay: false });
  // Nothing is awaited before this check, so the change must be visible as soon as `saveSettings`
  // returns. The rollback then restores true, which the tests above have left.
  expect(shown().videoAutoplay).toBe(false);
  await expect(saving).rejects.toThrow();
  expect(shown().videoAutoplay).toBe(true);
});
