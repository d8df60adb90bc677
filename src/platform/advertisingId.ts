import * as TrackingTransparency from 'expo-tracking-transparency';

/** The device's advertising id, or `null` when the rider refused tracking. */
export async function getAdvertisingId(): Promise<string | null> {
  return TrackingTransparency.getAdvertisingId();
}
