/** @localServices */
import * as profiles from '@/api/profiles';
import { logger } from '@/core/logger';
import { Themes } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import type { SettingsState } from '@/model/records';
import { createBrumoStore } from '@/store';
import { actionCreators as session } from '@/store/auth/authSlice';
import { reset } from '@/store/resetAction';
import { actAs } from '../../../test/actAs';
import { holdAnswers } from '../../../test/holdAnswers';
import { localServices, stageFault } from '../../../test/localServices';
import { pause, until } from '../../../test/until';
import { actionCreators, initialState } from './settingsSlice';

/**
 * Shared by all tests below, so a setting that one test changes is still changed in the next.
 */
const { store, persistor } = createBrumoStore();
const shown = () => store.getState().settings;
const fetched = jest.spyOn(profiles, 'fetchSettings');
let rider: string;

beforeAll(async () => {
  jest.spyOn(logger, 'error').mockReturnValue();
  const ada = await actAs('ada');
  rider = ada.id;
  store.dispatch(session.loginSuccess(ada.session));
  // The login triggers the first fetch. Waiting for its response keeps it from overwriting what
  // the first test sets.
  await until(() => fetched.mock.calls.length === 1);
  await fetched.mock.results[0]?.value;
});
afterAll(() => store.dispatch(reset()));

const onServer = () => localServices.services.tables.settings.get(rider);

test('a muted channel mutes no other, here, on the server and after a restart', async () => {
  const likes = { domain: ChannelDomains.likes, subscribed: false };
  store.dispatch(actionCreators.saveSettings({ channels: { likes } }));
  // Expects the initial channels with `likes` replaced, which holds only as long as no earlier
  // test has changed a channel.
  const channels = { ...initialState.channels, likes };
  // The store must show the change right after the dispatch, while the server gets it later and is
  // polled for it.
  expect(shown().channels).toEqual(channels);
  await until(() => expect(onServer()?.channels).toEqual(channels));

  await persistor.flush();
  const restarted = createBrumoStore();
  // Flushing the new store waits for its restore, which comes first in the persistor's queue.
  await restarted.persistor.flush();
  expect(restarted.store.getState().settings).toEqual(shown());
});

test('dark, light, dark and another switch, all at once, with slow answers out of order: what is seen holds', async () => {
  const seen: SettingsState[] = [];
  await stageFault('SAVE_SETTINGS', { delayMs: 200 });
  // The answer to this earlier fetch is held back until the server has the final values, so it
  // arrives last with old content.
  const late = await holdAnswers(async () => store.dispatch(actionCreators.getSettings()));
  for (const theme of [Themes.dark, Themes.light, Themes.dark]) {
    store.dispatch(actionCreators.saveSettings({ theme }));
    await pause(20);
  }
  store.dispatch(actionCreators.saveSettings({ isMetric: true }));
  const wanted = { isMetric: true, theme: Themes.dark };
  // Records states only after all four changes were dispatched. From then on neither the late
  // answer nor an earlier theme may show through, not even briefly.
  const stop = store.subscribe(() => setTimeout(() => seen.push(shown()), 0));
  await until(() => expect(onServer()).toMatchObject(wanted));
  await late.letGo();
  await pause();
  stop();
  expect(seen).toEqual(seen.map(() => expect.objectContaining(wanted)));
  expect(onServer()).toMatchObject(wanted);
});

test('a change that the server refuses is taken back', async () => {
  // The staged 500 makes the server refuse the next save, which leaves the store as the only place
  // where the value is false.
  await stageFault('SAVE_SETTINGS', { status: 500 });
  store.dispatch(actionCreators.saveSettings({ videoAutoplay: false }));
  expect(shown().videoAutoplay).toBe(false);
  // A dispatch gives no promise for the outcome, so the test polls until the switch is on again.
  // The check above has seen it off, so this cannot pass without the rollback.
  await until(() => shown().videoAutoplay);
});
