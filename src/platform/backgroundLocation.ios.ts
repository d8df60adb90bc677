import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import type { BackgroundLocation } from './backgroundLocation';
import { backgroundLocationEvents } from './backgroundLocationEvents';
import { explainFailure } from './location';

const TASK = 'ride-recording';

// The system may start the application just to hand over positions. It looks for the task as soon as the bundle has run:
// `src/index.ts` sees to it that the recorder, and this file with it, runs by then.
TaskManager.defineTask<{ locations?: readonly Location.LocationObject[] }>(TASK, async ({ data, error }) => {
  if (error) backgroundLocationEvents.emitObstacle((await explainFailure()).code);
  else await backgroundLocationEvents.emit((data.locations ?? []).map(withKnownHeight));
});

/** iPhones that don't know the height say 0 all the same, and that its accuracy is 0 or less. */
function withKnownHeight(fix: Location.LocationObject): Location.LocationObject {
  const { altitude, altitudeAccuracy } = fix.coords;
  const isKnown = altitudeAccuracy !== null && altitudeAccuracy > 0;
  return { ...fix, coords: { ...fix.coords, altitude: isKnown ? altitude : null } };
}

export const backgroundLocation: BackgroundLocation = {
  start() {
    backgroundLocationEvents.beginSearch();
    return Location.startLocationUpdatesAsync(TASK, {
      accuracy: Location.Accuracy.High,
      // In metres.
      distanceInterval: 12,
      activityType: Location.ActivityType.AutomotiveNavigation,
      pausesUpdatesAutomatically: false,
      showsBackgroundLocationIndicator: true,
    });
  },
  // There is no notification that would have to stay.
  rest: () => backgroundLocation.stop(),
  describe: async () => {},
  wakeAt: (time, run) => void setTimeout(run, time - Date.now()),
  async stop() {
    if (await Location.hasStartedLocationUpdatesAsync(TASK)) await Location.stopLocationUpdatesAsync(TASK);
  },
  listen: backgroundLocationEvents.listen,
};
