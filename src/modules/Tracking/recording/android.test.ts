import { File, Paths } from 'expo-file-system';
import type { LocationFix } from '@/model/records';
import type { Obstacle, RecordingNotification } from '@/platform/backgroundLocation';
import { TrackingStatus } from '../trackingSlice';

const { TRACKING, PAUSED, AUTO_PAUSED } = TrackingStatus;
const START = new Date('2027-05-01T08:00:00Z').getTime();

/** A fake of `modules/ride`: the notification that Android shows, and whether it requests positions. */
const mockPhone = {
  shown: undefined as RecordingNotification | undefined,
  ifEnded: undefined as RecordingNotification | undefined,
  isLooking: false,
  mayLocate: true,
  listeners: {} as Record<string, (event: unknown) => void>,
  addListener(event: string, listener: (event: unknown) => void) {
    mockPhone.listeners[event] = listener;
  },
  async start(shown: RecordingNotification, ifEnded: RecordingNotification) {
    if (!mockPhone.mayLocate) throw new Error('Brumo may not use the position');
    Object.assign(mockPhone, { shown, ifEnded, isLooking: true });
  },
  async rest(shown: RecordingNotification) {
    Object.assign(mockPhone, { shown, ifEnded: undefined, isLooking: false });
  },
  async describe(shown: RecordingNotification) {
    if (mockPhone.shown) mockPhone.shown = shown;
  },
  async stop() {
    Object.assign(mockPhone, { shown: undefined, ifEnded: undefined, isLooking: false });
  },
  waitUntil: (time: number) => new Promise((done) => setTimeout(done, time - Date.now())),
};

// Tests use the iPhone's modules by default, so Android's are named here.
jest.mock('@/platform/backgroundLocation', () =>
  jest.requireActual('../../../platform/backgroundLocation.ts'),
);
jest.mock('@/platform/monotonicClock', () => ({ monotonicNow: () => Date.now() }));
jest.mock('expo', () => {
  const expo = jest.requireActual('expo');
  const requireNativeModule = (name: string) =>
    name === 'Ride' ? mockPhone : expo.requireNativeModule(name);
  return Object.create(expo, { requireNativeModule: { value: requireNativeModule } });
});
// Files survive a restart of the bundle.
jest.mock('expo-file-system', () => {
  const kept = globalThis as { files?: unknown };
  kept.files ??= jest.requireActual('expo-file-system');
  return kept.files;
});
jest.mock('@/api/sessionConnection', () => ({
  ...jest.requireActual('@/api/sessionConnection'),
  currentRider: () => 'ada',
}));

/** The JavaScript bundle starts again, with Ada still signed in. */
async function launch() {
  let recorder = {} as typeof import('./recorder').recorder;
  jest.isolateModules(() => {
    ({ recorder } = require('./recorder'));
  });
  await recorder.restore('ada');
  return recorder;
}

/** Android kills Brumo, and its service shows the notification prepared for that. */
function end(): void {
  const now = Date.now();
  jest.clearAllTimers();
  jest.setSystemTime(now);
  Object.assign(mockPhone, { shown: mockPhone.ifEnded, isLooking: false, listeners: {} });
}

async function tell(event: 'positions' | 'obstacle', told: unknown): Promise<void> {
  mockPhone.listeners[event]?.({ [event]: told });
  await jest.advanceTimersByTimeAsync(0);
}
const meet = (obstacle: Obstacle | null) => tell('obstacle', obstacle);

function rideTo(...seconds: number[]): Promise<void> {
  jest.setSystemTime(START + (seconds.at(-1) ?? 0) * 1_000);
  const fixes = seconds.map(
    (second): LocationFix => ({
      timestamp: START + second * 1_000,
      coords: { latitude: 43 + second / 10_000, longitude: 14, speed: 11 },
    }),
  );
  return tell('positions', fixes);
}

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockReturnValue();
  const file = new File(Paths.document, 'ride-ada.jsonl');
  if (file.exists) file.delete();
  jest.setSystemTime(START);
});

test('the notification of a ride tells how it stands, and what is in its way', async () => {
  const recorder = await launch();
  await recorder.start();
  await rideTo(2);
  const clock = { title: 'Tracking active', runningSince: START, link: 'brumo://ride' };
  expect(mockPhone).toMatchObject({ isLooking: true, shown: clock });

  await meet('savingPower');
  const gaps = 'Battery saver is on. Parts of your route may be missing.';
  await rideTo(4);
  expect(mockPhone.shown).toEqual({ ...clock, body: gaps });
  await meet('switchedOff');
  const off = 'Location is turned off. Your route is not being tracked.';
  expect(mockPhone.shown).toEqual({ ...clock, body: off });
  await jest.advanceTimersByTimeAsync(200_000);
  expect(recorder.getRide().status).toBe(AUTO_PAUSED);
  expect(mockPhone.shown).toMatchObject({ title: 'Tracking auto paused', body: off });
  await meet(null);
  expect(mockPhone.shown).toMatchObject({ body: '0:03:04' });

  await recorder.pause();
  expect(mockPhone).toMatchObject({ isLooking: false, shown: { title: 'Tracking paused' } });
  await recorder.finish();
  expect(mockPhone.shown).toBeUndefined();
});

test('the system ends Brumo in the middle of a ride: the rider reads it, and goes on where it was', async () => {
  let recorder = await launch();
  await recorder.start();
  await rideTo(2, 4);
  end();
  expect(mockPhone.shown).toEqual({
    title: 'Tracking has stopped',
    body: 'Android has closed Brumo. Your ride so far is saved. Tap to continue.',
    link: 'brumo://ride',
  });

  // The rider has revoked the permission, without which the recording can't continue.
  mockPhone.mayLocate = false;
  recorder = await launch();
  expect(mockPhone).toMatchObject({ isLooking: false, shown: { title: 'Tracking has stopped' } });
  mockPhone.mayLocate = true;
  await recorder.restore('ada');
  await rideTo(60);
  expect(mockPhone).toMatchObject({ isLooking: true, shown: { title: 'Tracking active' } });
  expect(recorder.getRide()).toMatchObject({ status: TRACKING, timings: [{ start: START }] });
  expect(recorder.getRide().fixes).toHaveLength(3);

  // In a pause, nothing gets lost and no notification is needed.
  await recorder.pause();
  end();
  expect(mockPhone.shown).toBeUndefined();
  expect((await launch()).getRide().status).toBe(PAUSED);
});
