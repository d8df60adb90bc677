/*
 * Runs `lazyScreens` with loaders that the tests control: one that has finished, one that fails
 * once, and one that fails until the connection returns. Each test creates its own bundle, so
 * nothing that one has loaded is there for the next.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { networkState } from '@/platform/networkState';
import { mockConnection } from '../../test/mockConnection';
import { renderInApp } from '../../test/render';
import { lazyScreens } from './lazyScreens';

const screens = { Garage: ({ bike }: { bike: string }) => <Text>{bike}</Text> };
const downloadError = new Error('Loading the module failed');
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a screen whose bundle is loaded is rendered at once', async () => {
  const load = jest.fn(async () => screens);
  const garage = lazyScreens(load);
  const Garage = garage.screen('Garage');
  // The component reads the loaded screens in its first render. Without this wait it would start
  // empty, and the check right after rendering would fail.
  await garage.load();
  renderInApp(<Garage bike="Ténéré" />);
  screen.getByText('Ténéré');
  expect(load).toHaveBeenCalledTimes(1);
});

test('a failed download is retried before the rider sees an error', async () => {
  jest.spyOn(networkState, 'fetch').mockResolvedValue(true);
  // Only the first call rejects. The second one reaches the function given to `jest.fn` and
  // delivers the screens.
  const load = jest.fn(async () => screens).mockRejectedValueOnce(downloadError);
  const Garage = lazyScreens(load).screen('Garage');
  renderInApp(<Garage bike="Ténéré" />);
  await wait(1_000);
  screen.getByText('Ténéré');
});

test('without a connection the rider sees an error, and the screen loads after a tap or when the connection is back', async () => {
  let isOnline = false;
  const setConnected = mockConnection();
  setConnected(false);
  const load = jest.fn(async () => {
    if (!isOnline) throw downloadError;
    return screens;
  });
  const Garage = lazyScreens(load).screen('Garage');
  renderInApp(<Garage bike="Ténéré" />);
  await wait(0);
  fireEvent.press(screen.getByText('Tap to reload'));
  await wait(0);
  // One call is from the first render and one from the tap.
  expect(load).toHaveBeenCalledTimes(2);
  screen.getByText('Tap to reload');

  isOnline = true;
  // Nobody taps this time: the change of connection has to start the next load. `isOnline` is set
  // before it, or that load would fail too.
  setConnected(true);
  await wait(0);
  screen.getByText('Ténéré');
});
