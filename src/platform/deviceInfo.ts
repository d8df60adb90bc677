import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export interface DeviceInfo {
  readonly deviceBrand: string;
  readonly bundleId: string;
  /** "phone", "tablet" and the like. */
  readonly deviceType: string;
  readonly deviceModel: string;
  readonly systemVersion: string;
  readonly applicationVersion: string;
  /** "android", "ios" or "web". */
  readonly platformOs: string;
}

export const deviceInfo: DeviceInfo = {
  deviceBrand: Device.brand ?? '',
  bundleId: Application.applicationId ?? '',
  deviceType: Device.DeviceType[Device.deviceType ?? Device.DeviceType.UNKNOWN].toLowerCase(),
  deviceModel: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
  applicationVersion: Application.nativeApplicationVersion ?? '',
  platformOs: Platform.OS,
};

/** Android's API level; `null` on other systems. */
export const androidApiLevel: number | null = Device.platformApiLevel;

/** The system's own id of this device, or nothing where there is none, as in browsers. */
export const getSystemDeviceId = async (): Promise<string | null> =>
  Platform.OS === 'android' ? Application.getAndroidId() : Application.getIosIdForVendorAsync();
