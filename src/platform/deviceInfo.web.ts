/*
 * Describes the browser in the shared `DeviceInfo` shape, worked out once when the module loads;
 * the Android API level and the system's device ID are null here.
 */
import Constants from 'expo-constants';
import type { DeviceInfo } from './deviceInfo';

/**
 * The first match in the user agent wins: "Version/17.4 Safari/605" gives "Version" and "17.4",
 * which is reported as Safari. Without a match or a navigator, the defaults apply.
 */
const [, browser = 'Browser', version = ''] =
  /(Chrome|Firefox|Version)\/([\d.]+)/.exec(globalThis.navigator?.userAgent ?? '') ?? [];

export const deviceInfo: DeviceInfo = {
  deviceBrand: 'Browser',
  bundleId: Constants.expoConfig?.slug ?? '',
  deviceType: 'browser',
  deviceModel: browser === 'Version' ? 'Safari' : browser,
  systemVersion: version,
  applicationVersion: Constants.expoConfig?.version ?? '',
  platformOs: 'web',
};

export const androidApiLevel: typeof import('./deviceInfo').androidApiLevel = null;

export const getSystemDeviceId: typeof import('./deviceInfo').getSystemDeviceId = async () => null;
