import { boundingBox, isValidCoordinates } from './coordinates';

test('a bounding box of 1 km in each direction', () => {
  const [south, west, north, east] = boundingBox(60, 10, 1);
  // At 60 degrees north, a degree of latitude is 111.4 km long, and one of longitude half as long.
  expect([60 - south, north - 60]).toEqual([expect.closeTo(0.009, 4), expect.closeTo(0.009, 4)]);
  expect([10 - west, east - 10]).toEqual([expect.closeTo(0.018, 4), expect.closeTo(0.018, 4)]);
});

test.each([
  [-180, 90, true],
  [180.1, 0, false],
  [0, -91, false],
  [Number.NaN, 0, false],
  ['12', 0, false],
  [0, undefined, false],
])('longitude %p and latitude %p', (longitude, latitude, isValid) => {
  expect(isValidCoordinates(longitude, latitude)).toBe(isValid);
});
