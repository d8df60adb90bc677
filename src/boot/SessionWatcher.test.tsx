/** @localServices */
import { act, waitFor } from '@testing-library/react-native';
import { connectSession } from '@/api/http';
import { startupCache } from '@/api/startupCache';
import { setCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { type ApplicationState, appState } from '@/platform/appState';
import { localServices } from '../../test/localServices';
import { renderInApp } from '../../test/render';
import { SessionWatcher } from './SessionWatcher';

const received = async () =>
  (await localServices.ask<{ data: object }[]>(`GET ../local/commands?type=${ActionTypes.SESSION_START}`))
    .body;

test('each use of the application is told once the start-up is over, a quick return is not', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { id, session } = await localServices.signUp('ada');
  setCurrentUserId(id);
  connectSession({ getAccessToken: () => session.accessToken, renewAccessToken: async () => null });
  let state: ApplicationState = 'active';
  let tell = () => {};
  jest.spyOn(appState, 'current').mockImplementation(() => state);
  jest.spyOn(appState, 'listen').mockImplementation((listener) => {
    tell = () => listener(state);
    return () => {};
  });
  const comeBackAfter = async (milliseconds: number) => {
    for (state of ['background', 'active'] as const) {
      await act(() => jest.advanceTimersByTimeAsync(milliseconds / 2));
      act(tell);
    }
  };

  renderInApp(<SessionWatcher />);
  await act(async () => {});
  expect(await received()).toEqual([]);
  void startupCache.startup();
  await comeBackAfter(10_000);
  await waitFor(async () => expect(await received()).toHaveLength(1));
  expect((await received())[0]?.data).toMatchObject({
    deviceId: expect.any(String),
    platformOs: 'ios',
    codepush: {},
  });
  await comeBackAfter(10_000);
  await waitFor(async () => expect(await received()).toHaveLength(2));
});
