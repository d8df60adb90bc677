/** @localServices */
import { act } from '@testing-library/react-native';
import { startupCache } from '@/api/startupCache';
import { ActionTypes } from '@/model/commands';
import { actAs } from '../../test/actAs';
import { receivedCommands } from '../../test/localServices';
import { mockAppState } from '../../test/mockAppState';
import { renderInApp } from '../../test/render';
import { until } from '../../test/until';
import { SessionWatcher } from './SessionWatcher';

/**
 * All session starts that the local server has received so far.
 */
const received = () => receivedCommands(ActionTypes.SESSION_START);

test('each session is reported once the start-up is over, a quick return is not', async () => {
  // The fake clock also moves with real time, so waiting for the local server does not hang.
  jest.useFakeTimers({ advanceTimers: true });
  await actAs('ada');
  const setAppState = mockAppState();
  const comeBackAfter = async (milliseconds: number) => {
    setAppState('background');
    await act(() => jest.advanceTimersByTimeAsync(milliseconds));
    setAppState('active');
  };

  renderInApp(<SessionWatcher />);
  await act(async () => {});
  // Mounting has already reported, but the command is held back until the start-up below.
  expect(await received()).toEqual([]);
  void startupCache.startup();
  // Back 10 seconds after the first report, within the limit of 15, so the count stays at one.
  await comeBackAfter(10_000);
  await until(async () => expect(await received()).toHaveLength(1));
  expect((await received())[0]?.data).toMatchObject({
    deviceId: expect.any(String),
    platformOs: 'ios',
    codepush: {},
  });
  // Now about 20 seconds have passed since the first report. The quick return did not restart the
  // limit, so a second one is sent.
  await comeBackAfter(10_000);
  await until(async () => expect(await received()).toHaveLength(2));
});
