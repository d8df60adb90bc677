import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import type { LocationFix } from '@/model/records';

export interface RecordingNotification {
  readonly title: string;
  readonly body: string;
}

/** Follows the device with the screen off or another application in front, while a ride is recorded. */
export interface BackgroundLocation {
  /**
   * Begins to follow, which only works while the application is in front. Android allows it for as long as a
   * notification says so. Starting again changes the notification's words, but also begins the search for positions
   * anew: the words are no place for a clock.
   */
  start(notification: RecordingNotification): Promise<void>;
  stop(): Promise<void>;
  /**
   * Returns what ends the listening. The recording itself goes on. The system lets the application run until what
   * `onFix` promises is done.
   */
  listen(onFix: (fix: LocationFix) => Promise<void>, onFailure?: (message: string) => void): () => void;
}

const TASK = 'ride-recording';

const listeners = new Set<Parameters<BackgroundLocation['listen']>>();

// The system may start the application just to hand over positions. It looks for the task as soon as the bundle has
// run, so `src/index.ts` imports this file by its path alone, and whoever stores the positions listens from the start too.
TaskManager.defineTask<{ locations?: readonly LocationFix[] }>(TASK, async ({ data, error }) => {
  for (const [onFix, onFailure] of listeners) {
    if (error) onFailure?.(error.message);
    else await Promise.all((data.locations ?? []).map(onFix));
  }
});

export const backgroundLocation: BackgroundLocation = {
  async start({ title, body }) {
    await Location.startLocationUpdatesAsync(TASK, {
      accuracy: Location.Accuracy.High,
      // In metres and milliseconds.
      distanceInterval: 12,
      timeInterval: 2000,
      activityType: Location.ActivityType.AutomotiveNavigation,
      pausesUpdatesAutomatically: false,
      showsBackgroundLocationIndicator: true,
      foregroundService: { notificationTitle: title, notificationBody: body },
    });
  },
  async stop() {
    if (await Location.hasStartedLocationUpdatesAsync(TASK)) await Location.stopLocationUpdatesAsync(TASK);
  },
  listen(...listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
