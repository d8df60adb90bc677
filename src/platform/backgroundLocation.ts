import { requireOptionalNativeModule } from 'expo';
import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { Platform } from 'react-native';
import type { LocationFix } from '@/model/records';
import { RIDE_LINK } from '@/model/routes';

/** What Android shows for as long as the device is followed. */
export interface RecordingNotification {
  readonly title: string;
  readonly body?: string;
  /** Shows a clock that counts up from this moment. */
  readonly runningSince?: number;
}

/** Follows the device with the screen off or another application in front, while a ride is recorded. */
export interface BackgroundLocation {
  /**
   * Begins to follow, which only works while the application is in front. Android allows it for as long as a
   * notification says so.
   */
  start(notification: RecordingNotification): Promise<void>;
  /** For a break: positions are hardly looked for, but the notification stays. */
  rest(notification: RecordingNotification): Promise<void>;
  /** Changes what the notification says, also while the application is behind. */
  describe(notification: RecordingNotification): Promise<void>;
  /** Calls when that moment has come, also while the application is behind: other timers stand still then on Android. */
  wakeAt(time: number, run: () => void): void;
  stop(): Promise<void>;
  /**
   * Returns what ends the listening. The recording itself goes on. The system lets the application run until what
   * `onFix` promises is done.
   */
  listen(onFix: (fix: LocationFix) => Promise<void>, onFailure?: (message: string) => void): () => void;
}

const TASK = 'ride-recording';

/** What `modules/ride-notification` adds to Android. */
interface RideNotificationModule {
  /** Gives whether there was a notification to change. */
  describe(
    task: string,
    title: string,
    body: string | null,
    runningSince: number | null,
    link: string,
  ): Promise<boolean>;
  waitUntil(time: number): Promise<boolean>;
}

const android = requireOptionalNativeModule<RideNotificationModule>('RideNotification');

const listeners = new Set<Parameters<BackgroundLocation['listen']>>();

// The system may start the application just to hand over positions. It looks for the task as soon as the bundle has run:
// `src/index.ts` sees to it that the recorder, and this file with it, runs by then.
TaskManager.defineTask<{ locations?: readonly LocationFix[] }>(TASK, async ({ data, error }) => {
  const fixes = error ? [] : withoutMemory(data.locations ?? []);
  for (const [onFix, onFailure] of listeners) {
    if (error) onFailure?.(error.message);
    await Promise.all(fixes.map(onFix));
  }
});

/** When the search began, until something is found. */
let searchingSince: number | undefined;

/** Phones may begin with the position that they remember, from another place and another hour. */
function withoutMemory(fixes: readonly LocationFix[]): readonly LocationFix[] {
  const [first, ...others] = fixes;
  const isOld = first && searchingSince && first.timestamp < searchingSince - MEMORY_MS;
  if (first) searchingSince = undefined;
  return isOld ? others : fixes;
}
const MEMORY_MS = 60_000;

const SEARCH = {
  accuracy: Location.Accuracy.High,
  // In metres and milliseconds.
  distanceInterval: 12,
  timeInterval: 2_000,
};
const HARDLY = { accuracy: Location.Accuracy.Lowest, distanceInterval: 3_000, timeInterval: 600_000 };

const follow = (search: typeof SEARCH, { title, body = '' }: RecordingNotification) =>
  Location.startLocationUpdatesAsync(TASK, {
    ...search,
    activityType: Location.ActivityType.AutomotiveNavigation,
    pausesUpdatesAutomatically: false,
    showsBackgroundLocationIndicator: true,
    foregroundService: { notificationTitle: title, notificationBody: body },
  });

export const backgroundLocation: BackgroundLocation = {
  start(notification) {
    searchingSince = Date.now();
    return follow(SEARCH, notification);
  },
  // iOS shows no notification that would have to stay.
  rest: (notification) =>
    Platform.OS === 'android' ? follow(HARDLY, notification) : backgroundLocation.stop(),
  async describe({ title, body = null, runningSince = null }) {
    await android?.describe(TASK, title, body, runningSince, RIDE_LINK);
  },
  wakeAt(time, run) {
    if (android) void android.waitUntil(time).then(run);
    else setTimeout(run, time - Date.now());
  },
  async stop() {
    if (await Location.hasStartedLocationUpdatesAsync(TASK)) await Location.stopLocationUpdatesAsync(TASK);
  },
  listen(...listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
