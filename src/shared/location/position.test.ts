/** @localServices */
import type { Location, LocationFix } from '@/model/records';
import { getPosition } from '@/platform/location';
import { permissions } from '@/platform/permissions';
import { stageFault } from '../../../test/localServices';
import { getBestGuessUserCoordinates, getCurrentCoordinates, getCurrentLocation } from './position';

jest.mock('@/platform/location', () => ({ getPosition: jest.fn() }));
jest.mock('@/platform/permissions', () => ({ permissions: { check: jest.fn(), request: jest.fn() } }));

const fix = { latitude: 43.19, longitude: 14.56 } as LocationFix['coords'];
const home: Location = { remoteResource: { geometry: { location: { lat: 1, lng: 2 } } } };

function stage(isGranted: boolean, hasFix: boolean) {
  const status = isGranted ? 'granted' : 'denied';
  jest.mocked(permissions.check).mockResolvedValue(status);
  jest.mocked(permissions.request).mockReset().mockResolvedValue(status);
  const read = jest.mocked(getPosition).mockReset();
  if (hasFix) read.mockResolvedValue(fix);
  else read.mockRejectedValue(new Error('No fix'));
  return read;
}

test.each([
  { granted: true, force: false, hasFix: true, place: home, guess: fix, reads: 1 },
  { granted: true, force: false, hasFix: false, place: home, guess: { latitude: 1, longitude: 2 }, reads: 1 },
  { granted: false, force: false, hasFix: true, place: home, guess: { latitude: 1, longitude: 2 }, reads: 0 },
  { granted: false, force: true, hasFix: true, place: home, guess: fix, reads: 1 },
  { granted: false, force: true, hasFix: false, place: {}, guess: undefined, reads: 1 },
])('the best guess: %j', async ({ granted, force, hasFix, place, guess, reads }) => {
  const read = stage(granted, hasFix);
  expect(await getBestGuessUserCoordinates({ location: place }, force)).toEqual(guess);
  expect(read.mock.calls).toEqual(Array(reads).fill([]));
  expect(permissions.request).not.toHaveBeenCalled();
});

test('without the permission there is no position', async () => {
  const read = stage(false, false);
  expect(await getCurrentCoordinates()).toBeUndefined();
  expect(read.mock.calls).toEqual([[{ showSettingsDialog: true }]]);
});

test("the town at the device's position has a name, an id and coordinates", async () => {
  stage(true, true);
  expect(await getCurrentLocation()).toMatchObject({
    humanized: 'Belvento',
    googlePlaceId: 'solvena-belvento',
    location: { type: 'Point', coordinates: [expect.closeTo(14.56, 1), expect.closeTo(43.19, 1)] },
  });
  await stageFault('GET maps.googleapis.com/maps/api/geocode/json', { status: 500 });
  await expect(getCurrentLocation()).rejects.toThrow();
});
