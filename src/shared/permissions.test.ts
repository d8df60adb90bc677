/*
 * Runs the permission helpers against a simulated system, without native dialogs. `stage` replaces
 * `check` and `request` of the platform's `permissions` object, so it has to be called before the
 * helper under test. The array it returns fills up as the helper makes requests, which lets a test
 * assert both the result and which dialogs the rider would have seen. Calling `stage` again within
 * a test replaces the earlier setup.
 */
import { type PermissionStatus, permissions } from '@/platform/permissions';
import {
  getCurrentLocationPermission,
  getExactLocationPermission,
  getLocationPermission,
  getTrackingTransparencyPermission,
  requestContactsPermission,
} from './permissions';

/** Stages the granted permissions, and the rider's answer to further requests. The other system's ids are unavailable. */
function stage(system: 'ios' | 'android', granted: readonly string[], answer: PermissionStatus = 'denied') {
  const requested: string[] = [];
  // Names match the end of an id: 'FINE_LOCATION' grants
  // 'android.permission.ACCESS_FINE_LOCATION'. With an empty list, each id of the staged system is
  // denied.
  jest
    .spyOn(permissions, 'check')
    .mockImplementation(async (id) =>
      id.startsWith(system)
        ? granted.some((name) => id.endsWith(name))
          ? 'granted'
          : 'denied'
        : 'unavailable',
    );
  // The answer doesn't change what `check` reports afterwards, so a granted request has to be
  // believed from its own status. Ids of the other system aren't recorded.
  jest.spyOn(permissions, 'request').mockImplementation(async (id) => {
    if (!id.startsWith(system)) return 'unavailable';
    requested.push(id);
    return answer;
  });
  return requested;
}

const accept = async () => {};
const decline = async () => {
  throw new Error('No, thanks');
};

// A `decline` that still ends in a granted permission proves that the explanation was skipped. The
// coarse Android permission alone isn't enough, so the fine one is requested. Without `disclose`,
// the request follows directly.
test.each([
  ['android', ['FINE_LOCATION'], decline, { prominentDiscolsure: true, nativePermission: true }, []],
  ['ios', ['WHEN_IN_USE'], decline, { prominentDiscolsure: true, nativePermission: true }, []],
  ['android', [], decline, { prominentDiscolsure: false }, []],
  [
    'android',
    ['COARSE_LOCATION'],
    accept,
    { prominentDiscolsure: true, nativePermission: true },
    ['android.permission.ACCESS_FINE_LOCATION'],
  ],
  [
    'ios',
    [],
    undefined,
    { prominentDiscolsure: true, nativePermission: true },
    ['ios.permission.LOCATION_ALWAYS'],
  ],
] as const)('on %s with %j granted, the position', async (system, granted, disclose, result, requests) => {
  const requested = stage(system, granted, 'granted');
  expect(await getLocationPermission(disclose)).toEqual(result);
  expect(requested).toEqual(requests);
});

test.each(['granted', 'denied'] as const)(
  'with an approximate position, the exact one is requested, which is %s',
  async (answer) => {
    // 'WHEN_IN_USE' satisfies the general location check but not 'EXACT_LOCATION', so just the
    // latter is requested.
    const requested = stage('ios', ['WHEN_IN_USE'], answer);
    const { nativePermission } = await getExactLocationPermission();
    expect(nativePermission).toBe(answer === 'granted');
    expect(requested).toEqual(['ios.permission.EXACT_LOCATION']);
  },
);

test('a ride is recorded with the best granted permission', async () => {
  stage('android', ['COARSE_LOCATION']);
  expect(await getCurrentLocationPermission()).toBe('android.permission.ACCESS_COARSE_LOCATION');
  // Both are granted here; the order of the ids in the helper decides.
  stage('ios', ['WHEN_IN_USE', 'ALWAYS']);
  expect(await getCurrentLocationPermission()).toBe('ios.permission.LOCATION_ALWAYS');
  stage('ios', []);
  expect(await getCurrentLocationPermission()).toBeUndefined();
});

test('only iOS asks for the permission to track riders', async () => {
  // The tracking id is unavailable on Android, which counts as allowed.
  const requested = stage('android', []);
  expect(await getTrackingTransparencyPermission()).toBe(true);
  expect(requested).toEqual([]);
  stage('ios', []);
  expect(await getTrackingTransparencyPermission()).toBe(false);
});

test('the contacts permission is requested only if it is missing', async () => {
  const requested = stage('ios', ['CONTACTS']);
  expect(await requestContactsPermission()).toBe(true);
  expect(requested).toEqual([]);
  stage('android', [], 'denied');
  expect(await requestContactsPermission()).toBe(false);
});
