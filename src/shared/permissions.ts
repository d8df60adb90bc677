import { type PermissionId, type PermissionStatus, permissions } from '@/platform/permissions';

export interface LocationPermissionResult {
  /** False only when the rider declined the application's own explanation, so that no permission was requested. */
  readonly prominentDiscolsure: boolean;
  readonly nativePermission?: boolean;
}

/** The permission's ids on both systems. Those of the other system are "unavailable". */
const location: readonly PermissionId[] = [
  'android.permission.ACCESS_FINE_LOCATION',
  'ios.permission.LOCATION_WHEN_IN_USE',
];
const backgroundLocation: readonly PermissionId[] = [
  'android.permission.ACCESS_FINE_LOCATION',
  'ios.permission.LOCATION_ALWAYS',
];
const exactLocation: readonly PermissionId[] = ['ios.permission.EXACT_LOCATION'];
const contacts: readonly PermissionId[] = ['android.permission.READ_CONTACTS', 'ios.permission.CONTACTS'];
const tracking: readonly PermissionId[] = ['ios.permission.APP_TRACKING_TRANSPARENCY'];

export const isLocationGranted = async (): Promise<boolean> =>
  (await checkOrRequest('check', location)) === 'granted';

/** Returns the first id that is granted. */
export async function getFirstPermitted(ids: readonly PermissionId[]): Promise<PermissionId | undefined> {
  for (const id of ids) {
    if ((await permissions.check(id)) === 'granted') return id;
  }
  return undefined;
}

/** The granted permission with which the application reads the position. */
export const getCurrentLocationPermission = (): Promise<PermissionId | undefined> =>
  getFirstPermitted([
    'android.permission.ACCESS_FINE_LOCATION',
    'android.permission.ACCESS_COARSE_LOCATION',
    'ios.permission.LOCATION_ALWAYS',
    'ios.permission.LOCATION_WHEN_IN_USE',
  ]);

/**
 * Requests the location permission if it isn't granted yet. `disclose` explains beforehand why the position is
 * collected, and rejects when the rider declines.
 */
export async function getLocationPermission(
  disclose?: () => Promise<unknown>,
): Promise<LocationPermissionResult> {
  if (await isLocationGranted()) return { prominentDiscolsure: true, nativePermission: true };
  try {
    await disclose?.();
  } catch {
    return { prominentDiscolsure: false };
  }
  const status = await checkOrRequest('request', backgroundLocation);
  // The rider may have allowed it only while the application is in use, which is enough.
  return { prominentDiscolsure: true, nativePermission: status === 'granted' || (await isLocationGranted()) };
}

/** Whether a ride can be recorded: the position has to be exact. */
export const isExactLocationGranted = async (): Promise<boolean> =>
  (await isLocationGranted()) && isAllowed(await checkOrRequest('check', exactLocation));

/** Like `getLocationPermission`, but `nativePermission` is false if the rider allows only an approximate position. */
export async function getExactLocationPermission(
  disclose?: () => Promise<unknown>,
): Promise<LocationPermissionResult> {
  const result = await getLocationPermission(disclose);
  if (!result.nativePermission || (await isExactLocationGranted())) return result;
  return { ...result, nativePermission: isAllowed(await checkOrRequest('request', exactLocation)) };
}

/** Whether the rider allows tracking across applications. Only iOS asks them. */
export async function isTrackingTransparencyGranted(): Promise<boolean> {
  return isAllowed(await checkOrRequest('check', tracking));
}

export const getTrackingTransparencyPermission = async (): Promise<boolean> =>
  (await isTrackingTransparencyGranted()) || isAllowed(await checkOrRequest('request', tracking));

/** Also where the system doesn't have the permission. */
const isAllowed = (status: PermissionStatus) => status === 'granted' || status === 'unavailable';

export const getContactPermissionStatus = (): Promise<PermissionStatus> => checkOrRequest('check', contacts);

export const isContactsGranted = async (): Promise<boolean> =>
  (await getContactPermissionStatus()) === 'granted';

export const requestContactsPermission = async (): Promise<boolean> =>
  (await isContactsGranted()) || (await checkOrRequest('request', contacts)) === 'granted';

/** Checks or requests the ids; only those of the current system have an effect. */
async function checkOrRequest(
  operation: 'check' | 'request',
  ids: readonly PermissionId[],
): Promise<PermissionStatus> {
  for (const id of ids) {
    const status = await permissions[operation](id);
    if (status !== 'unavailable') return status;
  }
  return 'unavailable';
}
