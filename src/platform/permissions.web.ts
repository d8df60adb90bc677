import type { PermissionId, PermissionStatus, PhonePermissions } from './permissions';

/** What each permission id stands for. */
const subjects: Readonly<Record<PermissionId, 'location' | 'contacts' | 'notifications' | null>> = {
  'android.permission.ACCESS_FINE_LOCATION': 'location',
  'android.permission.ACCESS_COARSE_LOCATION': 'location',
  'android.permission.READ_CONTACTS': 'contacts',
  'ios.permission.LOCATION_WHEN_IN_USE': 'location',
  'ios.permission.LOCATION_ALWAYS': 'location',
  'ios.permission.EXACT_LOCATION': null,
  'ios.permission.CONTACTS': 'contacts',
  'ios.permission.APP_TRACKING_TRANSPARENCY': null,
  notifications: 'notifications',
};

/** Maps the browser's states. "default" and "prompt" mean that the rider wasn't asked yet. */
const statuses: Readonly<Record<PermissionState | NotificationPermission, PermissionStatus>> = {
  granted: 'granted',
  prompt: 'denied',
  default: 'denied',
  denied: 'blocked',
};

/** The contacts in browsers are invented, so a request for them is always granted. */
let showsContacts = false;

async function check(id: PermissionId): Promise<PermissionStatus> {
  switch (subjects[id]) {
    case 'location':
      return statuses[(await navigator.permissions.query({ name: 'geolocation' })).state];
    case 'contacts':
      return showsContacts ? 'granted' : 'denied';
    case 'notifications':
      return 'Notification' in window ? statuses[Notification.permission] : 'unavailable';
    case null:
      return 'unavailable';
  }
}

async function request(id: PermissionId): Promise<PermissionStatus> {
  switch (subjects[id]) {
    case 'location':
      // Browsers ask for the permission when the position is read. The result doesn't matter here.
      await new Promise<unknown>((resolve) => {
        navigator.geolocation.getCurrentPosition(resolve, resolve, { timeout: 0, maximumAge: Infinity });
      });
      break;
    case 'contacts':
      showsContacts = true;
      break;
    case 'notifications':
      if ('Notification' in window) await Notification.requestPermission();
      break;
    case null:
      break;
  }
  return check(id);
}

export const permissions: PhonePermissions = { check, request };
