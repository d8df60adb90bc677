import { type PermissionStatus, permissions } from '@/platform/permissions';
import {
  getCurrentLocationPermission,
  getExactLocationPermission,
  getLocationPermission,
  getTrackingTransparencyPermission,
  requestContactsPermission,
} from './permissions';

/** Stages the granted permissions, and the answer to further requests. The other system's ids are unavailable. */
function stage(system: 'ios' | 'android', granted: readonly string[], answer: PermissionStatus = 'denied') {
  const asked: string[] = [];
  jest
    .spyOn(permissions, 'check')
    .mockImplementation(async (id) =>
      id.startsWith(system)
        ? granted.some((name) => id.endsWith(name))
          ? 'granted'
          : 'denied'
        : 'unavailable',
    );
  jest.spyOn(permissions, 'request').mockImplementation(async (id) => {
    if (!id.startsWith(system)) return 'unavailable';
    asked.push(id);
    return answer;
  });
  return asked;
}

const accept = async () => {};
const decline = async () => {
  throw new Error('No, thanks');
};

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
] as const)('on %s with %j granted, the position', async (system, granted, disclose, result, questions) => {
  const asked = stage(system, granted, 'granted');
  expect(await getLocationPermission(disclose)).toEqual(result);
  expect(asked).toEqual(questions);
});

test.each(['granted', 'denied'] as const)(
  'an iPhone with a rough position is asked for the exact one, which is %s',
  async (answer) => {
    const asked = stage('ios', ['WHEN_IN_USE'], answer);
    const { nativePermission } = await getExactLocationPermission();
    expect(nativePermission).toBe(answer === 'granted');
    expect(asked).toEqual(['ios.permission.EXACT_LOCATION']);
  },
);

test('the permission that a ride notes is the best one', async () => {
  stage('android', ['COARSE_LOCATION']);
  expect(await getCurrentLocationPermission()).toBe('android.permission.ACCESS_COARSE_LOCATION');
  stage('ios', ['WHEN_IN_USE', 'ALWAYS']);
  expect(await getCurrentLocationPermission()).toBe('ios.permission.LOCATION_ALWAYS');
  stage('ios', []);
  expect(await getCurrentLocationPermission()).toBeUndefined();
});

test('only iOS asks whether a rider may be followed', async () => {
  const asked = stage('android', []);
  expect(await getTrackingTransparencyPermission()).toBe(true);
  expect(asked).toEqual([]);
  stage('ios', []);
  expect(await getTrackingTransparencyPermission()).toBe(false);
});

test('contacts are asked for once', async () => {
  const asked = stage('ios', ['CONTACTS']);
  expect(await requestContactsPermission()).toBe(true);
  expect(asked).toEqual([]);
  stage('android', [], 'denied');
  expect(await requestContactsPermission()).toBe(false);
});
