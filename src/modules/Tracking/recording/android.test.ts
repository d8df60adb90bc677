/*
 * Tests the recorder together with Android's notification, from a ride's start to its end and
 * across a killed application. The recorder and `backgroundLocation.ts` run as they are, while
 * `mockPhone` replaces the native module beneath them: it stores what they request, and `emit`
 * sends events back through the listeners they registered. Time is simulated, so each test moves
 * the clock itself. `launch` loads a new copy of the modules, while `mockPhone` and the files
 * outlast it.
 */
import { File, Paths } from 'expo-file-system';
import type { LocationFix } from '@/model/records';
import type { Obstacle, RecordingNotification } from '@/platform/backgroundLocation';
import { allowLogged } from '../../../../test/logged';
import { TrackingStatus } from '../trackingSlice';

const { TRACKING, PAUSED, AUTO_PAUSED } = TrackingStatus;
const START = new Date('2027-05-01T08:00:00Z').getTime();

/** A fake of `modules/ride`: the notification that Android shows, and whether it requests positions. */
const mockPhone = {
  notification: undefined as RecordingNotification | undefined,
  ifEnded: undefined as RecordingNotification | undefined,
  isLocating: false,
  hasPermission: true,
  listeners: {} as Record<string, (event: unknown) => void>,
  // Keeps one listener for each event, so after a restart the new bundle's listener takes the
  // place of the old one.
  addListener(event: string, listener: (event: unknown) => void) {
    mockPhone.listeners[event] = listener;
  },
  // Rejects before it changes anything, so a refused start leaves the former notification
  // standing.
  async start(notification: RecordingNotification, ifEnded: RecordingNotification) {
    if (!mockPhone.hasPermission) throw new Error('Brumo may not use the position');
    Object.assign(mockPhone, { notification, ifEnded, isLocating: true });
  },
  // Clears `ifEnded` too: if Android kills the application during a pause, no notification takes
  // over.
  async pause(notification: RecordingNotification) {
    Object.assign(mockPhone, { notification, ifEnded: undefined, isLocating: false });
  },
  // An update that arrives after `stop` must not bring the notification back.
  async updateNotification(notification: RecordingNotification) {
    if (mockPhone.notification) mockPhone.notification = notification;
  },
  async stop() {
    Object.assign(mockPhone, { notification: undefined, ifEnded: undefined, isLocating: false });
  },
  // Uses the simulated timers, so it resolves when a test advances the time, and never if
  // `killApplication` has cleared them.
  waitUntil: (time: number) => new Promise((resolve) => setTimeout(resolve, time - Date.now())),
};

// Tests use the iPhone's modules by default, so Android's are named here.
jest.mock('@/platform/backgroundLocation', () =>
  jest.requireActual('../../../platform/backgroundLocation.ts'),
);
// Both clocks move together here: a change of the system time counts as time that has passed.
jest.mock('@/platform/monotonicClock', () => ({ monotonicNow: () => Date.now() }));
jest.mock('expo', () => {
  const expo = jest.requireActual('expo');
  // Jest moves `jest.mock` calls to the top of the module, and lets their factories use outer
  // variables only if the names begin with `mock`, as `mockPhone` does.
  const requireNativeModule = (name: string) =>
    name === 'Ride' ? mockPhone : expo.requireNativeModule(name);
  // The real module is the prototype, so everything except `requireNativeModule` is inherited from
  // it.
  return Object.create(expo, { requireNativeModule: { value: requireNativeModule } });
});
// Files survive a restart of the bundle.
jest.mock('expo-file-system', () => {
  // `isolateModules` would run this factory again and give each launch its own module. The global
  // object keeps the first one for all of them.
  const shared = globalThis as { files?: unknown };
  shared.files ??= jest.requireActual('expo-file-system');
  return shared.files;
});
jest.mock('@/api/sessionConnection', () => ({
  ...jest.requireActual('@/api/sessionConnection'),
  getSessionRiderId: () => 'ada',
}));

/** The JavaScript bundle starts again, with Ada still signed in. */
async function launch() {
  let recorder = {} as typeof import('./recorder').recorder;
  // Loads the recorder and its imports into an empty registry, so no state in memory is carried
  // over. The callback has to be synchronous, hence `require` and the variable outside.
  jest.isolateModules(() => {
    ({ recorder } = require('./recorder'));
  });
  await recorder.restore('ada');
  return recorder;
}

/** Android kills Brumo, and its service shows the notification prepared for that. */
function killApplication(): void {
  // Clearing the timers resets the simulated clock, so the time is saved and set again.
  const now = Date.now();
  jest.clearAllTimers();
  jest.setSystemTime(now);
  // Without its listeners the old recorder gets no more events, like one whose process has ended.
  Object.assign(mockPhone, { notification: mockPhone.ifEnded, isLocating: false, listeners: {} });
}

/**
 * Wraps the value under the event's name, such as `{ positions: [...] }`. Advancing by 0
 * milliseconds lets the recorder's pending promises go on before the test looks at the result.
 */
async function emit(event: 'positions' | 'obstacle', value: unknown): Promise<void> {
  mockPhone.listeners[event]?.({ [event]: value });
  await jest.advanceTimersByTimeAsync(0);
}
const setObstacle = (obstacle: Obstacle | null) => emit('obstacle', obstacle);

/**
 * Delivers one batch, with the clock at its last position: `rideTo(2, 4)` sends two positions at 4
 * seconds after the start.
 */
function rideTo(...seconds: number[]): Promise<void> {
  jest.setSystemTime(START + (seconds.at(-1) ?? 0) * 1_000);
  const fixes = seconds.map(
    (second): LocationFix => ({
      timestamp: START + second * 1_000,
      coords: { latitude: 43 + second / 10_000, longitude: 14, speed: 11 },
    }),
  );
  return emit('positions', fixes);
}

beforeEach(() => {
  // The journal outlives a test just as it outlives a restart, and the next test would restore its
  // ride.
  const file = new File(Paths.document, 'ride-ada.jsonl');
  if (file.exists) file.delete();
  jest.setSystemTime(START);
});

test('the notification of a ride shows its status, and why positions may be missing', async () => {
  allowLogged('Positions may not come');
  const recorder = await launch();
  await recorder.start();
  await rideTo(2);
  // The phone counts the duration itself from `runningSince`. After 2 seconds without a pause, now
  // minus the duration is the start.
  const clock = { title: 'Tracking active', runningSince: START, link: 'brumo://ride' };
  expect(mockPhone).toMatchObject({ isLocating: true, notification: clock });

  await setObstacle('savingPower');
  const powerWarning = 'Battery saver is on. Parts of your route may be missing.';
  await rideTo(4);
  expect(mockPhone.notification).toEqual({ ...clock, body: powerWarning });
  await setObstacle('switchedOff');
  const locationWarning = 'Location is turned off. Your route is not being tracked.';
  expect(mockPhone.notification).toEqual({ ...clock, body: locationWarning });
  // Passes the three minutes without a position after which a ride pauses by itself.
  await jest.advanceTimersByTimeAsync(200_000);
  expect(recorder.getRide().status).toBe(AUTO_PAUSED);
  // In an automatic pause the warning takes the place of the duration, which appears once the
  // obstacle is gone.
  expect(mockPhone.notification).toMatchObject({ title: 'Tracking auto paused', body: locationWarning });
  await setObstacle(null);
  // The last position came at 4 seconds and the pause counts from three minutes later: 184
  // seconds, or 0:03:04.
  expect(mockPhone.notification).toMatchObject({ body: '0:03:04' });

  await recorder.pause();
  expect(mockPhone).toMatchObject({ isLocating: false, notification: { title: 'Tracking paused' } });
  await recorder.finish();
  expect(mockPhone.notification).toBeUndefined();
});

test('when Android kills Brumo during a ride, a notification says so, and the ride continues after the restart', async () => {
  allowLogged('may not use the position');
  let recorder = await launch();
  await recorder.start();
  await rideTo(2, 4);
  killApplication();
  expect(mockPhone.notification).toEqual({
    title: 'Tracking has stopped',
    body: 'Android has closed Brumo. Your ride so far is saved. Tap to continue.',
    link: 'brumo://ride',
  });

  // The rider has revoked the permission, without which the recording can't continue.
  mockPhone.hasPermission = false;
  recorder = await launch();
  // The failed start has left the notification of the ended application in place, so the rider
  // still sees that nothing is recorded.
  expect(mockPhone).toMatchObject({ isLocating: false, notification: { title: 'Tracking has stopped' } });
  mockPhone.hasPermission = true;
  // The same recorder tries again, without another launch.
  await recorder.restore('ada');
  await rideTo(60);
  expect(mockPhone).toMatchObject({ isLocating: true, notification: { title: 'Tracking active' } });
  // One open interval from the original start: the 56 seconds between the positions at 4 and 60
  // are too short for an automatic pause.
  expect(recorder.getRide()).toMatchObject({ status: TRACKING, timings: [{ start: START }] });
  expect(recorder.getRide().fixes).toHaveLength(3);

  // In a pause, nothing gets lost and no notification is needed.
  await recorder.pause();
  killApplication();
  expect(mockPhone.notification).toBeUndefined();
  expect((await launch()).getRide().status).toBe(PAUSED);
});
