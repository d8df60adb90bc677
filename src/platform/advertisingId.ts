import * as TrackingTransparency from 'expo-tracking-transparency';

/** What advertising knows the device by, or `null` where the rider refused to be followed. */
export async function getAdvertisingId(): Promise<string | null> {
  return TrackingTransparency.getAdvertisingId();
}
