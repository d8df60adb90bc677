import * as Location from 'expo-location';
import type { LocationFix } from '@/model/records';
import { whileInForeground } from './appState';
import { PlatformFailure } from './failure';

/** Why there is no position: permission refused, location switched off on the device, or no fix. */
export type PositionFailure = PlatformFailure<'refused' | 'switchedOff' | 'noFix'>;

/** The device's current position. Rejects with a `PositionFailure`. */
export async function getPosition({
  showSettingsDialog = false,
}: {
  /** Whether Android may show its dialog that switches location on. */
  showSettingsDialog?: boolean;
} = {}): Promise<LocationFix['coords']> {
  try {
    const fix = await Location.getCurrentPositionAsync({ mayShowUserSettingsDialog: showSettingsDialog });
    return fix.coords;
  } catch {
    throw await explainFailure();
  }
}

/** Watches the position while the application is in the foreground. Returns the function that stops it. */
export function watchPosition(
  listener: (fix: LocationFix) => void,
  onError: (failure: PositionFailure) => void,
): () => void {
  const fail = async () => onError(await explainFailure());
  const options = {
    accuracy: Location.Accuracy.High,
    // Android's defaults are 2 seconds and 50 metres.
    timeInterval: 1_000,
    distanceInterval: 0,
    mayShowUserSettingsDialog: false,
  };
  // While it records a ride, an iPhone would otherwise continue in the background.
  return whileInForeground(() => {
    const watching = Location.watchPositionAsync(options, listener, fail).catch(fail);
    return () => void watching.then((subscription) => subscription?.remove());
  });
}

/** Finds out why there is no position. */
export async function explainFailure(): Promise<PositionFailure> {
  if (!(await Location.getForegroundPermissionsAsync()).granted)
    return new PlatformFailure('refused', 'The application may not use the position.');
  if (!(await Location.hasServicesEnabledAsync()))
    return new PlatformFailure('switchedOff', 'Location is switched off on this device.');
  return new PlatformFailure('noFix', 'The device could not find its position.');
}
