import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { permissions } from './permissions';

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
