/*
 * Tests the whole tracking screen through what a rider sees and presses, with the recorder, the
 * permissions and the clock replaced. The recorder's spies return the `ride` variable, and
 * `setRide` exchanges it and notifies the screen as the recorder would. A test prepares `ride`,
 * calls `open`, then presses buttons by their names. Time passes only when a test advances the
 * fake timers, and `press` does so too, which matters wherever durations are compared.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Platform } from 'react-native';
import type { FinishedRide, LocationFix } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import { createListeners } from '@/platform/listeners';
import * as location from '@/platform/location';
import { permissions } from '@/platform/permissions';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { allowLogged } from '../../../../test/logged';
import { mockAppState } from '../../../../test/mockAppState';
import { renderInApp } from '../../../../test/render';
import { withModals } from '../../../../test/withModals';
import * as finished from '../recording/finishedRide';
import { recorder } from '../recording/recorder';
import { newRide, type Ride } from '../recording/ride';
import { TrackingStatus } from '../trackingSlice';
import { Tracking } from './Tracking';
import type { FooterLevel } from './useFooterSizing';

// On in all tests: the table below expects its warning before a ride, and `NotificationsOff`
// renders nothing meanwhile.
jest.mock('@/platform/lowPowerMode', () => ({ useLowPowerMode: () => true }));

const { NONE, TRACKING, AUTO_PAUSED, PAUSED } = TrackingStatus;
/**
 * The filter in the first test keeps this order, so the expected lists have to follow it.
 */
const CONTROLS = ['Start Tracking', 'Pause', 'Resume', 'Finish'];

let ride: Ride;
const listeners = createListeners();
let answer: 'granted' | 'denied';
let requests: number;
const close = jest.fn();
const doNothing = async () => {};

/**
 * Replaces the object instead of changing it, and then notifies. Before `open` a plain assignment
 * to `ride` is enough; afterwards the screen learns of a change only through this function, called
 * inside `act`.
 */
function setRide(status: TrackingStatus, changes: Partial<Ride> = {}): void {
  ride = { ...ride, status, ...changes };
  listeners.notify();
}

beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 });
  ride = newRide();
  answer = 'granted';
  requests = 0;
  close.mockClear();
  jest.spyOn(recorder, 'getRide').mockImplementation(() => ride);
  jest.spyOn(recorder, 'subscribe').mockImplementation(listeners.subscribe);
  // Denied until the system has asked once, whatever `answer` is. Each test thus starts like a
  // fresh installation.
  jest.spyOn(permissions, 'check').mockImplementation(async () => (requests ? answer : 'denied'));
  jest.spyOn(permissions, 'request').mockImplementation(async () => {
    requests += 1;
    return answer;
  });
});
afterEach(() => jest.useRealTimers());

/**
 * The level of the sheet belongs to the parent of `Tracking`, so this stands in for it. Without
 * the state, pressing the handle would change nothing.
 */
function Screen() {
  const [level, setLevel] = useState<FooterLevel>(0);
  return <Tracking footerLevel={level} onMoveFooter={setLevel} onClose={close} />;
}

/**
 * The empty `act` lets the promises of the first effects settle, such as the permission check.
 */
async function open(): Promise<void> {
  renderInApp(withModals(<Screen />));
  await act(doNothing);
}

/**
 * Fails if there is no such button, so a press is also a check. The 500 ms let promises and short
 * animations finish, and they count towards every duration in a test.
 */
async function press(name: string): Promise<void> {
  fireEvent.press(screen.getByRole('button', { name }));
  await act(() => jest.advanceTimersByTimeAsync(500));
}

/** Presses the handle of the sheet, which can also be dragged. */
const raiseSheet = () => press('Ride Details');

test.each([
  [NONE, ['Start Tracking'], 'Ride Tracking is in BETA. Learn More'],
  [TRACKING, ['Pause'], null],
  [AUTO_PAUSED, ['Pause'], 'Auto-Paused'],
  [PAUSED, ['Resume', 'Finish'], 'Stopped'],
])('%s: %j', async (status, controls, banner) => {
  ride = { ...ride, status };
  await open();
  expect(CONTROLS.filter((name) => screen.queryByRole('button', { name }))).toEqual(controls);
  // With `null` as the banner no text is equal to it, so all three have to be absent.
  for (const text of ['Ride Tracking is in BETA. Learn More', 'Auto-Paused', 'Stopped'])
    expect(Boolean(screen.queryByText(text))).toBe(text === banner);
  expect(Boolean(screen.queryByText('low power mode enabled'))).toBe(status === NONE);
});

// One press raises the sheet by one level, and a third press returns it to the lowest. The
// altitude appears because the ride is paused; `RideFigures` has no such figure.
test('the higher the sheet, the more figures it shows', async () => {
  ride = { ...ride, status: PAUSED };
  await open();
  const figures = ['Duration: 0:00:00', 'Distance: 0.0 mi', 'Max Altitude: 0 ft'];
  const shown = () => figures.map((label) => screen.queryByLabelText(label) !== null);
  expect(shown()).toEqual([false, false, false]);
  await raiseSheet();
  expect(shown()).toEqual([true, false, false]);
  await raiseSheet();
  expect(shown()).toEqual([true, true, true]);
  await raiseSheet();
  expect(shown()).toEqual([false, false, false]);
});

test('the rider reads why the route is not being recorded', async () => {
  const obstacle = jest.spyOn(recorder, 'getObstacle').mockReturnValue('switchedOff');
  ride = { ...ride, status: TRACKING };
  await open();
  const warning = 'Location is turned off. Your route is not being tracked.';
  screen.getByText(warning);
  // Changing the spy's answer notifies nobody, so `setRide` follows to make the screen read the
  // obstacle again.
  obstacle.mockReturnValue(undefined);
  await act(() => setRide(TRACKING));
  expect(screen.queryByText(warning)).toBeNull();
});

describe('on Android', () => {
  beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));
  // This also puts back the replaced platform, so the tests after this block don't run as Android.
  afterEach(() => jest.restoreAllMocks());

  test('a ride starts with the countdown, after the disclaimer and the page about the battery', async () => {
    const start = jest.spyOn(recorder, 'start').mockImplementation(async () => setRide(TRACKING));
    await open();
    // The system must not be asked before the rider has accepted the disclosure.
    expect(requests).toBe(0);
    await press('Continue');
    expect(requests).toBe(1);
    await press('Start Tracking');
    await press('Ok');
    expect(start).not.toHaveBeenCalled();
    // Both buttons of the battery page continue.
    await press('Cancel');
    expect(start).toHaveBeenCalledTimes(1);
    const shownWords = [];
    // The press before has used up 500 ms, so the words are looked for about 0.5, 2 and 3.5 s into
    // the countdown, well within the 1.5 s of each. A missing word is collected as `null`, so the
    // comparison shows which one it was.
    for (const word of ['READY', 'SET', 'GO']) {
      shownWords.push(screen.queryByText(word) && word);
      expect(screen.queryByRole('button', { name: 'Pause' })).toBeNull();
      await act(() => jest.advanceTimersByTimeAsync(1_500));
    }
    expect(shownWords).toEqual(['READY', 'SET', 'GO']);
    screen.getByRole('button', { name: 'Pause' });
  });

  test('after the rider has declined the disclosure, the system does not ask and nothing starts', async () => {
    const start = jest.spyOn(recorder, 'start').mockImplementation(doNothing);
    await open();
    await press('No Thanks');
    expect(close).toHaveBeenCalledTimes(1);
    expect(requests).toBe(0);
    expect(start).not.toHaveBeenCalled();
  });
});

test('without the location permission an alert leads to the settings, at once and before a ride', async () => {
  answer = 'denied';
  const start = jest.spyOn(recorder, 'start').mockImplementation(doNothing);
  const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
  await open();
  const settings = { title: 'Adjust permissions', buttons: [{ text: 'Open Settings' }, { text: 'Cancel' }] };
  // `toMatchObject` tolerates further properties of an alert, but the number of calls has to be
  // exact. It thus also proves that there was one alert at first and one more after the press.
  expect(alert.mock.calls).toMatchObject([[settings]]);
  expect(screen.queryByTestId('map')).toBeNull();
  await press('Start Tracking');
  expect(alert.mock.calls).toMatchObject([[settings], [settings]]);
  expect(screen.queryByText('WARNING!')).toBeNull();
  expect(start).not.toHaveBeenCalled();
});

test('a ride is finished once, however often the button is pressed; after a failure it is still there', async () => {
  allowLogged('No room left');
  const finish = jest.spyOn(recorder, 'finish').mockImplementation(doNothing);
  const navigate = jest.spyOn(TopLevelNavigation, 'navigate').mockReturnValue();
  // Only the first attempt fails. The ride has to survive it: the screen neither navigates nor
  // closes.
  const build = jest.spyOn(finished, 'buildFinishedRide').mockRejectedValueOnce(new Error('No room left'));
  ride = { ...ride, status: PAUSED };
  await open();
  await press('Finish');
  expect(navigate).not.toHaveBeenCalled();
  expect(close).not.toHaveBeenCalled();

  const initData = { timings: [] } as unknown as FinishedRide;
  // Building takes 2 s, and the three presses below take 1.5 s together, so the second and third
  // happen while it is still running.
  build.mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve(initData), 2_000)));
  await press('Finish');
  await press('Finish');
  await press('Resume');
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  // One call belongs to the failed attempt and one to the repeated presses, of which only the
  // first counts.
  expect(finish).toHaveBeenCalledTimes(2);
  expect(navigate.mock.calls).toEqual([['ComposeTracking', { initData }]]);
  expect(close).toHaveBeenCalledTimes(1);
});

test('while a ride is being finished, it can be cancelled and another one started at once, or the screen left', async () => {
  jest.spyOn(recorder, 'finish').mockImplementation(doNothing);
  jest.spyOn(recorder, 'clear').mockImplementation(async () => setRide(NONE));
  // `spyOn` returns the existing spy if the method is still replaced, so calls from an earlier
  // test are cleared before counting.
  const navigate = jest.spyOn(TopLevelNavigation, 'navigate').mockClear();
  const build = jest.spyOn(finished, 'buildFinishedRide').mockClear();
  // Much longer than all the presses below, so that neither ride is built before the rider cancels
  // or leaves.
  build.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 12_000, {})));
  // The rider's choices are made at once: the second entry of the action sheet, then the second
  // button of the alert.
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons }) => buttons?.[1]?.onPress?.());
  ride = { ...ride, status: PAUSED };
  await open();
  await press('Finish');
  await press('Options');
  await press('Start Tracking');
  screen.getByText('WARNING!');
  await press('Cancel');
  // Stands for a second ride that has already been paused, so that it can be finished too.
  await act(() => setRide(PAUSED));
  await press('Finish');
  screen.unmount();
  // Enough for both builds, as the first began earlier. Neither result may navigate or close any
  // more: one ride was cancelled, and the screen of the other is gone.
  await act(() => jest.advanceTimersByTimeAsync(12_000));
  expect(build).toHaveBeenCalledTimes(2);
  expect(navigate).not.toHaveBeenCalled();
  expect(close).not.toHaveBeenCalled();
});

test('the clock stops during pauses, and the speed expires when no position arrives', async () => {
  const watch = jest.spyOn(location, 'watchPosition').mockReturnValue(() => {});
  // Passes a fix to every listener that has been given to `watchPosition` so far. The speed is in
  // metres per second.
  const reportSpeed = (speed: number) =>
    act(() => {
      const fix: LocationFix = { timestamp: 0, coords: { latitude: 43, longitude: 14, speed } };
      for (const [listener] of watch.mock.calls) listener(fix);
    });
  await open();
  await raiseSheet();
  // A timing without an end is still running: it began 59 s ago, so one more second makes a full
  // minute.
  await act(() => setRide(TRACKING, { timings: [{ start: Date.now() - 59_000 }] }));
  screen.getByLabelText('Duration: 0:00:59');
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  screen.getByLabelText('Duration: 0:01:00');
  // A closed timing counts from start to end, here 61 s. The 5 s that pass next must not be added.
  await act(() => setRide(AUTO_PAUSED, { timings: [{ start: 0, end: 61_000, end_reason: 'auto' }] }));
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  screen.getByLabelText('Duration: 0:01:01');

  // 20 m/s are 44.7 mph, shown as 45, and 1 m/s is 2.2 mph, shown as 2. When reports cease, a fast
  // speed becomes unknown, whereas a slow one becomes 0.
  for (const [speed, current, expired] of [
    [20, '45', '–'],
    [1, '2', '0'],
  ] as const) {
    reportSpeed(speed);
    screen.getByLabelText(`Speed: ${current} mph`);
    await act(() => jest.advanceTimersByTimeAsync(5_000));
    screen.getByLabelText(`Speed: ${expired} mph`);
  }
});

test('a ride is not rendered in the background, and is up to date afterwards', async () => {
  const setState = mockAppState();
  ride = { ...ride, status: TRACKING };
  await open();
  // The distance appears only at the highest level, hence two presses.
  await raiseSheet();
  await raiseSheet();
  const labels = ['0.0', '1.0', '2.0'].map((miles) => () => screen.queryByLabelText(`Distance: ${miles} mi`));
  // The labels are in order, so the index equals the miles shown; -1 would mean that none of them
  // is there.
  const shownMiles = () => labels.findIndex((find) => find());
  setState('background');
  // 1,609 m are 1.0 mi, and 3,219 m further down are 2.0 mi.
  await act(() => setRide(TRACKING, { distance: 1_609 }));
  expect(shownMiles()).toBe(0);
  setState('active');
  // No notification comes between the two checks: becoming active has to be enough to catch up.
  expect(shownMiles()).toBe(1);
  await act(() => setRide(TRACKING, { distance: 3_219 }));
  expect(shownMiles()).toBe(2);
});
