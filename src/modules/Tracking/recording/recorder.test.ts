/*
 * Tests the recorder against a simulated phone: positions, clocks, restarts, sign-ins and failing
 * storage are all driven from here. `backgroundLocation` is mocked, so `deliver` stands for the
 * system and `calls` collects what the recorder requests from it. The journal files remain across
 * `restart`, which replaces the recorder, so whatever a test finds afterwards was read from
 * storage. Most tests restore a rider first, then start a ride and move the clock with `rideTo` or
 * Jest's timers.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { File, Paths } from 'expo-file-system';
import * as requester from '@/api/sessionConnection';
import * as analytics from '@/core/analytics';
import { logger } from '@/core/logger';
import type { FinishedRide, LocationFix } from '@/model/records';
import { backgroundLocation } from '@/platform/backgroundLocation';
import * as monotonicClock from '@/platform/monotonicClock';
import { mockAppState } from '../../../../test/mockAppState';
import { isPlanned, isUploadInterrupted, planUpload } from '../compose/uploadPlan';
import { getDuration, getMetrics } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import { Recorder } from './recorder';

const { NONE, TRACKING, PAUSED, AUTO_PAUSED } = TrackingStatus;
const START = new Date('2027-05-01T08:00:00Z').getTime();
const SECOND = 1_000;
/**
 * The name contains the rider's id, so riders on the same phone have separate journals.
 */
const file = new File(Paths.document, 'ride-ada.jsonl');
/** The journal for positions that arrive while nobody is signed in. All riders used to share it. */
const unclaimed = new File(Paths.document, 'ride.jsonl');

let recorder: Recorder;
/** Delivers positions to the recorder, like the system. */
let deliver: (...fixes: LocationFix[]) => Promise<void>;
/**
 * Replaced on each restart, so that it reaches the listeners of the current recorder.
 */
let setAppState: ReturnType<typeof mockAppState>;
/**
 * The order of `start`, `pause` and `stop`, mixed with the titles of updated notifications.
 */
const calls: string[] = [];
/**
 * The parameters of each automatic pause reported to analytics.
 */
const autoPauses: unknown[] = [];

/** Timers stop, as when the phone suspends the application. */
function stopTimers(): void {
  const now = Date.now();
  // This also resets the clock.
  jest.clearAllTimers();
  jest.setSystemTime(now);
}

/** The application restarts: everything in memory is lost. */
function restart(): void {
  stopTimers();
  setAppState = mockAppState();
  recorder = new Recorder();
}

/**
 * `fixAt(10)` lies 10 seconds after the start at latitude 43.001. A ten-thousandth of a degree is
 * about 11 metres, which fits the speed of 11 metres per second.
 */
const fixAt = (seconds: number): LocationFix => ({
  // iPhones report fractions of milliseconds, which the server refuses.
  timestamp: START + seconds * SECOND + 0.25,
  coords: { latitude: 43 + seconds / 10_000, longitude: 14, speed: 11 },
});

/** The device moves, and reports its positions immediately. */
async function rideTo(seconds: number): Promise<void> {
  // Setting the time runs no timers. The recorder learns of the elapsed time from the position,
  // not from a timer that became due on the way.
  jest.setSystemTime(START + seconds * SECOND);
  await deliver(fixAt(seconds));
}

/**
 * Whole numbers also show that the recorder has removed the fractions of milliseconds: with them,
 * the position at 2 seconds would appear as 2.00025.
 */
const secondsOf = () => recorder.getRide().fixes.map(({ timestamp }) => (timestamp - START) / SECOND);

beforeEach(() => {
  jest.spyOn(requester, 'getSessionRiderId').mockReturnValue('ada');
  // Files outlive a test, and a journal left behind would be restored by the next one.
  for (const journal of [file, unclaimed]) if (journal.exists) journal.delete();
  jest.setSystemTime(START);
  // Tests that change the clock here also let that time pass.
  jest.spyOn(monotonicClock, 'monotonicNow').mockImplementation(() => Date.now());
  calls.length = 0;
  autoPauses.length = 0;
  // The recorder that subscribed last gets the positions, so after a restart `deliver` no longer
  // reaches the old one.
  jest.spyOn(backgroundLocation, 'onPositions').mockImplementation((receive) => {
    deliver = async (...fixes) => receive(fixes);
    return () => {};
  });
  for (const name of ['start', 'pause', 'stop'] as const) {
    jest.spyOn(backgroundLocation, name).mockImplementation(async () => void calls.push(name));
  }
  jest
    .spyOn(backgroundLocation, 'updateNotification')
    .mockImplementation(async ({ title }) => void calls.push(title));
  // Knows a single event. A call of another one would throw and make the test fail.
  jest.spyOn(analytics.Analytics, 'logEvent').mockReturnValue({
    tracking_autopause: () => ({ sendWithParameters: (parameters: unknown) => autoPauses.push(parameters) }),
  } as never);
  // Comes last, because the new recorder must find the mocks in place.
  restart();
});

test('a ride survives any number of crashes, also during a write', async () => {
  await recorder.restore('ada');
  await recorder.start();
  const delivered: number[] = [];
  // The application restarts at each multiple of 14 seconds. At multiples of 28 the last entry is
  // torn as well, and at multiples of 42 nobody signs in. After 42 seconds, for instance, the
  // positions from 44 to 56 arrive before a rider is restored, and the one at 56 is torn.
  for (let seconds = 2; seconds < 200; seconds += 2) {
    await rideTo(seconds);
    delivered.push(seconds);
    if (seconds % 14 === 0) {
      // The application ended while the last entry was written.
      if (seconds % 28 === 0) {
        // Positions may have gone to the shared journal since the last restart, and then the
        // newest entry is there.
        const journal = unclaimed.exists ? unclaimed : file;
        // Cuts into the last position, which can't be recovered and is therefore no longer
        // expected. The entries before it have to survive.
        journal.write(journal.textSync().slice(0, -40));
        delivered.pop();
      }
      restart();
      // Now and then the system starts the application only to deliver a position, and nobody is signed in yet.
      if (seconds % 42 !== 0) await recorder.restore('ada');
    }
  }
  // The last restart, at 196 seconds, restored the rider, so the ride is complete here.
  expect(secondsOf()).toEqual(delivered);
  expect(recorder.getRide()).toMatchObject({ status: TRACKING, timings: [{ start: START }] });
});

test('a ride pauses once when the bike has stood for three minutes, and the next position resumes it', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(10);
  // Ends at 190 seconds, exactly three minutes after the last position. That is not yet a pause;
  // one more second makes it one.
  await jest.advanceTimersByTimeAsync(180 * SECOND);
  expect(recorder.getRide().status).toBe(TRACKING);
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(recorder.getRide().status).toBe(AUTO_PAUSED);
  await jest.advanceTimersByTimeAsync(3_600 * SECOND);
  // The pause counts from 190 seconds, not from when it was noticed. The hour that follows adds no
  // second report.
  expect(autoPauses).toEqual([{ duration: 190 * SECOND }]);
  await rideTo(5_000);
  expect(recorder.getRide().timings).toEqual([
    { start: START, end: START + 190 * SECOND, end_reason: 'auto' },
    { start: START + 5_000 * SECOND },
  ]);
  // The first `stop` comes from restoring without a ride. The automatic pause changes the
  // notification but doesn't stop the positions, since the next one has to resume the ride.
  expect(calls).toEqual(['stop', 'start', 'Tracking active', 'Tracking auto paused', 'Tracking active']);
});

test('the pauses are the same on a phone that stops timers in the background', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(10);
  stopTimers();
  // No timer could notice the pause, so the late position has to reveal it, with the same end as
  // in the test before.
  await rideTo(5_000);
  expect(recorder.getRide().timings).toHaveLength(2);
  expect(autoPauses).toEqual([{ duration: 190 * SECOND }]);
  stopTimers();
  jest.setSystemTime(START + 9_000 * SECOND);
  // Here no position arrives at all, and the return to the foreground reveals the pause.
  setAppState('active');
  await jest.advanceTimersByTimeAsync(0);
  expect(recorder.getRide().status).toBe(AUTO_PAUSED);
  expect(autoPauses).toHaveLength(2);
});

test('positions that a suspended phone delivers late and one by one cause no pause', async () => {
  const runAt = jest.spyOn(backgroundLocation, 'runAt');
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(2);
  calls.length = 0;
  jest.setSystemTime(START + 600 * SECOND);
  // Runs the callback that the recorder scheduled last, as if the phone woke up before it handed
  // over the waiting positions. At this moment the last known position is 598 seconds old.
  runAt.mock.lastCall?.[1]();
  for (const seconds of [[100, 200], [300], [400, 500]]) {
    await deliver(...seconds.map(fixAt));
    await jest.advanceTimersByTimeAsync(100);
  }
  // Leaves time for a decision that the recorder may have postponed. The longest gap between the
  // delivered positions is 100 seconds, too short for a pause.
  await jest.advanceTimersByTimeAsync(2 * SECOND);
  expect(secondsOf()).toEqual([2, 100, 200, 300, 400, 500]);
  expect(recorder.getRide().status).toBe(TRACKING);
  expect(autoPauses).toEqual([]);
  // The notification must not even flicker between the two states.
  expect(calls).toEqual([]);
});

test('an automatic pause while the application was not running is reported once', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(10);
  // The first restore finds the pause and reports it. The second reads a ride that already
  // contains it, so the list still has one entry.
  for (const seconds of [1_000, 2_000]) {
    restart();
    jest.setSystemTime(START + seconds * SECOND);
    await recorder.restore('ada');
    expect(recorder.getRide().status).toBe(AUTO_PAUSED);
    expect(autoPauses).toEqual([{ duration: 190 * SECOND }]);
  }
});

test('a restored ride is recorded again unless its rider had paused it, and can pause by itself', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(10);
  restart();
  calls.length = 0;
  await recorder.restore('ada');
  // The phone has to be asked for positions again, because the former request ended with the
  // application.
  expect(calls).toEqual(['start', 'Tracking active']);
  await jest.advanceTimersByTimeAsync(200 * SECOND);
  expect(recorder.getRide().status).toBe(AUTO_PAUSED);
  // The rider's own pause replaces the automatic one, and after the restart it is not resumed.
  await recorder.pause();
  restart();
  calls.length = 0;
  await recorder.restore('ada');
  expect(recorder.getRide().status).toBe(PAUSED);
  expect(calls).toEqual(['stop']);
});

// How many seconds the phone's clock is ahead, at first and after half an hour, and whether the satellites or the phone
// stamp the positions.
test.each([
  [600, 600, 'satellites'],
  [0, 3_600, 'satellites'],
  [0, 3_600, 'phone'],
  [0, -3_600, 'satellites'],
  [0, -3_600, 'phone'],
])(
  'the duration is right with a clock that is %i and then %i seconds ahead, and timestamps from the %s',
  async (before, after, source) => {
    // Takes the time that has really passed and sets the phone's clock to that plus its error. The
    // error changes between 1,800 and 1,802 seconds: with -3,600 the clock then shows a time
    // before the ride's start.
    const setTime = (seconds: number) => {
      const now = START + (seconds + (seconds > 1_800 ? after : before)) * SECOND;
      jest.setSystemTime(now);
      // The monotonic clock ignores the change, which lets the recorder tell a jump from time that
      // has passed.
      jest.mocked(monotonicClock.monotonicNow).mockReturnValue(seconds * SECOND);
      return now;
    };
    setTime(0);
    await recorder.restore('ada');
    await recorder.start();
    for (let seconds = 2; seconds <= 3_600; seconds += 2) {
      const now = setTime(seconds);
      const fix = fixAt(seconds);
      // Satellites keep the right time in the position, whereas the phone stamps its own, wrong
      // one.
      await deliver(source === 'phone' ? { ...fix, timestamp: now } : fix);
    }
    expect(recorder.getRide().status).toBe(TRACKING);
    await recorder.pause();
    const { fixes, timings, distance } = recorder.getRide();
    // Compares places without timestamps: each position is there once and in order, with index 0
    // being the one at 2 seconds.
    expect(fixes.map(({ coords }) => coords)).toEqual(fixes.map((_, index) => fixAt(2 * index + 2).coords));
    expect(fixes).toHaveLength(1_800);
    expect(Math.abs(getDuration(timings) / SECOND - 3_600)).toBeLessThan(5);
    // The distance summed up during the ride has to agree with the one computed afterwards from
    // the stored positions and timings.
    expect(getMetrics(fixes, timings).distance).toBeCloseTo(distance, 3);
    await recorder.clear();
  },
);

test('a change of the clock while the bike stands at a light causes no pause', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(10);
  // From now on the monotonic clock is an hour behind the other. At 3,620 seconds it shows 20, so
  // only 10 seconds have passed since the last position.
  jest.mocked(monotonicClock.monotonicNow).mockImplementation(() => Date.now() - 3_600 * SECOND);
  jest.setSystemTime(START + 3_620 * SECOND);
  setAppState('active');
  await jest.advanceTimersByTimeAsync(0);
  expect(recorder.getRide().status).toBe(TRACKING);
  await recorder.pause();
  // The end is corrected by the hour as well: 20 seconds after the start, not 3,620.
  expect(recorder.getRide().timings).toEqual([
    { start: START, end: START + 20 * SECOND, end_reason: 'manual' },
  ]);
  expect(autoPauses).toEqual([]);
});

test('late positions are not mistaken for a wrong clock', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(2);
  jest.setSystemTime(START + 600 * SECOND);
  // The first of these is 500 seconds late, and the others nearly as much. Such a steady delay
  // resembles a clock that is ahead.
  await Promise.all([100, 102, 104, 106].map((seconds) => deliver(fixAt(seconds))));
  await recorder.pause();
  jest.setSystemTime(START + 1_000 * SECOND);
  await recorder.start();
  // A correction by the delay would put this start near 500 seconds instead of 1,000.
  expect(recorder.getRide().timings.at(-1)).toEqual({ start: START + 1_000 * SECOND });
});

test('a ride that cannot be read is neither lost nor overwritten', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(2);
  restart();
  // The journal is intact, but reading it fails until `mockRestore`.
  const read = jest.spyOn(File.prototype, 'text').mockRejectedValue(new Error('The disk does not respond'));
  const logged = jest.spyOn(logger, 'error').mockImplementation(() => {});
  await recorder.restore('ada');
  expect(recorder.getRide().status).toBe(NONE);
  // Starting anyway would put a new ride over the one that is still in the file.
  await expect(recorder.start()).rejects.toThrow('The disk does not respond');
  await rideTo(4);
  expect(logged).toHaveBeenCalled();
  read.mockRestore();
  await rideTo(6);
  // The position at 4 seconds arrived while the journal was unreadable and was kept. The next one
  // brings back the whole ride without another restore.
  expect(secondsOf()).toEqual([2, 4, 6]);
});

test('positions are written later when the disk is full', async () => {
  const logged = jest.spyOn(logger, 'error').mockImplementation(() => {});
  await recorder.restore('ada');
  await recorder.start();
  // Opened to get at the prototype of file handles: mocking the method there also affects the
  // handles that the recorder opens.
  const handle = file.open();
  const write = jest.spyOn(Object.getPrototypeOf(handle), 'writeBytes').mockImplementation(() => {
    throw new Error('No room');
  });
  await rideTo(2);
  await rideTo(4);
  // The ride goes on in memory although nothing reaches the disk.
  expect(secondsOf()).toEqual([2, 4]);
  expect(logged).toHaveBeenCalled();
  write.mockRestore();
  await rideTo(6);
  restart();
  await recorder.restore('ada');
  // After the restart these come from the file, so the write at 6 seconds has also caught up on
  // the two that failed.
  expect(secondsOf()).toEqual([2, 4, 6]);
});

test('a ride belongs to its rider, whoever signs in meanwhile', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(2);
  await recorder.signOut('ada');
  expect(calls.at(-1)).toBe('stop');
  expect(recorder.getRide().status).toBe(NONE);
  // Arrives after Ada has signed out, and must not turn up in her ride below.
  await rideTo(4);

  jest.mocked(requester.getSessionRiderId).mockReturnValue('bob');
  await recorder.restore('bob');
  expect(recorder.getRide().status).toBe(NONE);
  await recorder.start();
  await rideTo(6);
  // Bob's account is deleted before his ride was restored.
  restart();
  // Both run at once on a new recorder that has not read Bob's journal, which must be gone all the
  // same.
  await Promise.all([recorder.clear('bob'), recorder.signOut('bob')]);
  await recorder.restore('bob');
  expect(recorder.getRide()).toMatchObject({ status: NONE, fixes: [] });
  await recorder.signOut('bob');

  await recorder.restore('ada');
  // Signing out has paused Ada's ride, so it does not continue by itself when she returns.
  expect(recorder.getRide().status).toBe(PAUSED);
  expect(secondsOf()).toEqual([2]);
});

test('a ride from the time of the shared journal is moved to its rider, together with its upload plan', async () => {
  const timings = [{ start: START, end: START + 9 * SECOND, end_reason: 'manual' as const }];
  const finished = { timings, rawCoordinates: [], coordinates: [] } as unknown as FinishedRide;
  const plan = { activityId: 'before', begun: START, extent: '0,0,250', windows: [], last: START };
  // The old plan is stored under a key without a rider's id, like the shared journal.
  await AsyncStorage.setItem('tracking:upload', JSON.stringify(plan));
  const entries = [{ started: START, riderId: 'ada' }, fixAt(2), fixAt(4), { paused: START + 9 * SECOND }];
  const lines = entries.map((entry) => `\n${JSON.stringify(entry)}`);
  unclaimed.write(lines.join(''));
  // The application ended when half of the journal was moved.
  file.write(lines.slice(0, 2).join(''));

  jest.mocked(requester.getSessionRiderId).mockReturnValue('bob');
  await recorder.restore('bob');
  expect(recorder.getRide().status).toBe(NONE);
  // Bob gets neither Ada's ride nor her plan, although he is the first to sign in.
  expect(await isUploadInterrupted(finished)).toBe(false);
  await recorder.signOut('bob');

  jest.mocked(requester.getSessionRiderId).mockReturnValue('ada');
  restart();
  await recorder.restore('ada');
  expect(recorder.getRide()).toMatchObject({ status: PAUSED, timings });
  expect(recorder.getRide().fixes).toHaveLength(2);
  expect(await isUploadInterrupted(finished)).toBe(true);
  // The upload continues under its former id instead of getting a new one.
  expect((await planUpload(finished)).activityId).toBe('before');
  await recorder.clear();
});

test('a position that arrives while the ride is deleted leaves nothing behind', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(2);
  jest.setSystemTime(START + 1_000 * SECOND);
  // Not awaited yet, so that the position below arrives in the middle of the deletion.
  const clearing = recorder.clear();
  const late = deliver(fixAt(900));
  // Lets any timers that are still waiting run out before the result is checked.
  await jest.advanceTimersByTimeAsync(1_000 * SECOND);
  await clearing;
  await late;
  expect(recorder.getRide()).toMatchObject({ status: NONE, timings: [], fixes: [] });
  // The first check concerned the memory; after a restart the same has to hold for what is stored.
  restart();
  await recorder.restore('ada');
  expect(recorder.getRide()).toMatchObject({ status: NONE, timings: [], fixes: [] });
});

test('the id under which a ride is uploaded is deleted with the ride, and when the ride goes on', async () => {
  await recorder.restore('ada');
  await recorder.start();
  await rideTo(2);
  // Builds just those parts of a finished ride that the upload plan is tested with here.
  const finish = async () => {
    await recorder.finish();
    const { timings, fixes } = recorder.getRide();
    return { timings, rawCoordinates: fixes, coordinates: fixes } as FinishedRide;
  };
  const shorter = await planUpload(await finish());
  // The ride grows again, so an id planned for its shorter form must not be used for the longer
  // one.
  await recorder.start();
  expect(isPlanned(shorter.activityId)).toBe(false);

  const finished = await finish();
  const { activityId } = await planUpload(finished);
  expect(activityId).not.toBe(shorter.activityId);
  // Planning the same ride again keeps the id, so a repeated upload is recognisable as the same
  // ride.
  expect((await planUpload(finished)).activityId).toBe(activityId);
  await recorder.clear();
  // Searches the entire storage, whatever key the plan may be kept under.
  expect(JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()))).not.toContain(
    activityId,
  );
  expect((await planUpload(finished)).activityId).not.toBe(activityId);
});

test('a ride does not start when the phone refuses positions', async () => {
  await recorder.restore('ada');
  jest.mocked(backgroundLocation.start).mockRejectedValueOnce(new Error('Not allowed'));
  await expect(recorder.start()).rejects.toThrow('Not allowed');
  // The refusal comes after the rider's tap, and must not leave a ride that runs without
  // positions.
  expect(recorder.getRide().status).toBe(NONE);
});
