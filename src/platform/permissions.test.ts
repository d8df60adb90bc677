import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { type PermissionId, permissions } from './permissions';

jest.mock('expo-location');

const never = { granted: false, canAskAgain: true };
const forGood = { granted: false, canAskAgain: false };
const rough = { granted: true, canAskAgain: true, android: { accuracy: 'coarse' } };
const exact = { granted: true, canAskAgain: true, android: { accuracy: 'fine' } };
const roughOnIphone = { granted: true, canAskAgain: true, ios: { accuracy: 'reduced' } };

test.each([
  ['android', 'android.permission.ACCESS_FINE_LOCATION', exact, 'granted'],
  ['android', 'android.permission.ACCESS_FINE_LOCATION', rough, 'denied'],
  ['android', 'android.permission.ACCESS_COARSE_LOCATION', rough, 'granted'],
  ['android', 'android.permission.ACCESS_FINE_LOCATION', forGood, 'blocked'],
  ['ios', 'ios.permission.LOCATION_WHEN_IN_USE', never, 'denied'],
  ['ios', 'ios.permission.LOCATION_WHEN_IN_USE', roughOnIphone, 'granted'],
  ['ios', 'ios.permission.EXACT_LOCATION', roughOnIphone, 'denied'],
  ['ios', 'android.permission.ACCESS_FINE_LOCATION', exact, 'unavailable'],
  ['android', 'ios.permission.APP_TRACKING_TRANSPARENCY', exact, 'unavailable'],
] as const)('on %s, %s answered with %j is %s', async (system, id, answer, status) => {
  jest.replaceProperty(Platform, 'OS', system);
  jest
    .mocked(Location.getForegroundPermissionsAsync)
    .mockResolvedValue(answer as Location.LocationPermissionResponse);
  expect(await permissions.check(id)).toBe(status);
});

test('several questions come one after the other', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const log: string[] = [];
  const question = (name: string) => async () => {
    log.push(`${name} asked`);
    await null;
    log.push(`${name} answered`);
    return never as Location.LocationPermissionResponse;
  };
  jest.mocked(Location.requestForegroundPermissionsAsync).mockImplementation(question('first'));
  jest.mocked(Location.requestBackgroundPermissionsAsync).mockImplementation(question('second'));
  const ids: PermissionId[] = ['ios.permission.LOCATION_WHEN_IN_USE', 'ios.permission.LOCATION_ALWAYS'];
  await permissions.requestMultiple(ids);
  expect(log).toEqual(['first asked', 'first answered', 'second asked', 'second answered']);
});
