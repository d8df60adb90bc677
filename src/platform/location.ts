import * as Location from 'expo-location';
import type { LocationFix } from '@/model/records';
import { PlatformFailure } from './failure';

/** Why there is no position: refused by the rider, switched off for the whole device, or simply not found. */
export type PositionFailure = PlatformFailure<'refused' | 'switchedOff' | 'noFix'>;

/** Where the device is. Rejects with a `PositionFailure`. */
export async function getPosition({
  showSettingsDialog = false,
}: {
  /** Whether Android may ask the rider to switch location on. */
  showSettingsDialog?: boolean;
} = {}): Promise<LocationFix['coords']> {
  try {
    const fix = await Location.getCurrentPositionAsync({ mayShowUserSettingsDialog: showSettingsDialog });
    return fix.coords;
  } catch {
    throw await explainFailure();
  }
}

/** Follows the device while the application is in front. Returns what ends it. */
export function watchPosition(
  listener: (fix: LocationFix) => void,
  onFailure: (failure: PositionFailure) => void,
): () => void {
  const fail = async () => onFailure(await explainFailure());
  const options = {
    accuracy: Location.Accuracy.High,
    // Android would tell of every fiftieth metre only.
    distanceInterval: 0,
    mayShowUserSettingsDialog: false,
  };
  const watching = Location.watchPositionAsync(options, listener, fail).catch(fail);
  return () => void watching.then((subscription) => subscription?.remove());
}

/** Why there is no position at the moment. */
export async function explainFailure(): Promise<PositionFailure> {
  if (!(await Location.getForegroundPermissionsAsync()).granted)
    return new PlatformFailure('refused', 'The application may not use the position.');
  if (!(await Location.hasServicesEnabledAsync()))
    return new PlatformFailure('switchedOff', 'Location is switched off on this device.');
  return new PlatformFailure('noFix', 'The device could not find its position.');
}
