import { requireNativeModule } from 'expo';
import * as Location from 'expo-location';
import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { Platform } from 'react-native';

/** After "denied" the application may ask again; "blocked" can only be changed in the system's settings. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export type PermissionId =
  | 'android.permission.ACCESS_FINE_LOCATION'
  | 'android.permission.ACCESS_COARSE_LOCATION'
  | 'android.permission.READ_CONTACTS'
  | 'ios.permission.LOCATION_WHEN_IN_USE'
  | 'ios.permission.LOCATION_ALWAYS'
  /** In addition to one of the others. On Android it is a location permission of its own. */
  | 'ios.permission.EXACT_LOCATION'
  | 'ios.permission.CONTACTS'
  | 'ios.permission.APP_TRACKING_TRANSPARENCY'
  | 'notifications';

export interface PhonePermissions {
  check(id: PermissionId): Promise<PermissionStatus>;
  /** Asks the rider, unless the permission is granted or blocked. */
  request(id: PermissionId): Promise<PermissionStatus>;
}

interface PermissionAnswer {
  readonly granted: boolean;
  readonly canAskAgain: boolean;
}

interface Permission {
  check(): Promise<PermissionAnswer>;
  request(): Promise<PermissionAnswer>;
}

/** Since Android 12 riders may grant only the approximate position when the exact one is requested. */
const requireExact = ({ android, ...answer }: Location.LocationPermissionResponse): PermissionAnswer => ({
  ...answer,
  granted: answer.granted && android?.accuracy === 'fine',
});

const location: Permission = {
  check: Location.getForegroundPermissionsAsync,
  request: Location.requestForegroundPermissionsAsync,
};

/** The rider's answer is valid until they stop using the application. Recording a ride counts as using it. */
const exactOnIphones: Permission = {
  async check() {
    const { granted, ios } = await Location.getForegroundPermissionsAsync();
    return { granted: granted && ios?.accuracy !== 'reduced', canAskAgain: true };
  },
  async request() {
    // Brumo's own native module. "Ride" is the name of the explanation in `app.config.js`.
    const module = requireNativeModule<{ request(purpose: 'Ride'): Promise<boolean> }>('ExactPosition');
    return { granted: await module.request('Ride'), canAskAgain: true };
  },
};

// Loaded on first use: expo-contacts can't be imported in tests, and expo-notifications is large.
const loadContacts = () => require('expo-contacts') as typeof import('expo-contacts');
const loadNotifications = () => require('expo-notifications') as typeof import('expo-notifications');

const contacts: Permission = {
  check: () => loadContacts().getPermissionsAsync(),
  request: () => loadContacts().requestPermissionsAsync(),
};

const permissionsById: Readonly<Record<PermissionId, Permission>> = {
  'android.permission.ACCESS_FINE_LOCATION': {
    check: async () => requireExact(await Location.getForegroundPermissionsAsync()),
    request: async () => requireExact(await Location.requestForegroundPermissionsAsync()),
  },
  'android.permission.ACCESS_COARSE_LOCATION': location,
  'android.permission.READ_CONTACTS': contacts,
  'ios.permission.LOCATION_WHEN_IN_USE': location,
  'ios.permission.LOCATION_ALWAYS': {
    check: Location.getBackgroundPermissionsAsync,
    request: Location.requestBackgroundPermissionsAsync,
  },
  'ios.permission.EXACT_LOCATION': exactOnIphones,
  'ios.permission.CONTACTS': contacts,
  'ios.permission.APP_TRACKING_TRANSPARENCY': {
    check: getTrackingPermissionsAsync,
    request: requestTrackingPermissionsAsync,
  },
  notifications: {
    check: () => loadNotifications().getPermissionsAsync(),
    request: () => loadNotifications().requestPermissionsAsync(),
  },
};

async function getStatus(id: PermissionId, operation: keyof Permission): Promise<PermissionStatus> {
  const isOfThisSystem = id === 'notifications' || id.startsWith(`${Platform.OS}.`);
  if (!isOfThisSystem) return 'unavailable';
  const { granted, canAskAgain } = await permissionsById[id][operation]();
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const permissions: PhonePermissions = {
  check: (id) => getStatus(id, 'check'),
  request: (id) => getStatus(id, 'request'),
};
