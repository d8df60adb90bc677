import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import type { BackgroundLocation } from './backgroundLocation';
import { backgroundLocationEvents } from './backgroundLocationEvents';
import { explainFailure } from './location';

const TASK = 'ride-recording';

// iOS may launch the application in the background just to deliver positions, and looks for the task as soon
// as the bundle has run. So `src/index.ts` imports the recorder, and with it this file.
TaskManager.defineTask<{ locations?: readonly Location.LocationObject[] }>(TASK, ({ data, error }) => {
  if (error) void explainFailure().then(({ code }) => backgroundLocationEvents.emitObstacle(code));
  else backgroundLocationEvents.emit((data.locations ?? []).map(withKnownAltitude));
  // Never resolves, and nothing waits for it. Until version 58, `expo-task-manager` removes a finished task from a list
  // to which another thread may just add the next position. That can crash the application in the middle of a ride.
  return new Promise(() => {});
});

/** When the altitude is unknown, iPhones report an altitude of 0 with an accuracy of 0 or less. */
function withKnownAltitude(fix: Location.LocationObject): Location.LocationObject {
  const { altitude, altitudeAccuracy } = fix.coords;
  const isKnown = altitudeAccuracy !== null && altitudeAccuracy > 0;
  return { ...fix, coords: { ...fix.coords, altitude: isKnown ? altitude : null } };
}

export const backgroundLocation: BackgroundLocation = {
  start() {
    backgroundLocationEvents.markStart();
    return Location.startLocationUpdatesAsync(TASK, {
      accuracy: Location.Accuracy.High,
      // In metres.
      distanceInterval: 10,
      activityType: Location.ActivityType.AutomotiveNavigation,
      pausesUpdatesAutomatically: false,
      showsBackgroundLocationIndicator: true,
    });
  },
  // On iOS there is no notification to keep during a break.
  pause: () => backgroundLocation.stop(),
  updateNotification: async () => {},
  runAt: (time, run) => void setTimeout(run, time - Date.now()),
  async stop() {
    if (await Location.hasStartedLocationUpdatesAsync(TASK)) await Location.stopLocationUpdatesAsync(TASK);
  },
  onPositions: backgroundLocationEvents.onPositions,
  onObstacle: backgroundLocationEvents.onObstacle,
};
