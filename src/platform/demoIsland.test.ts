/*
 * Checks positions near the town, far from it, and moved since a start. Without a start, the place
 * is its own, so the movement is zero.
 */
import { toDemoIsland } from './demoIsland';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });
const town = at(43.1905, 14.5655);
const berlin = at(52.52, 13.405);

test.each([
  ['who is on the island stays there', at(42.9, 15.2), undefined, at(42.9, 15.2)],
  ['who is elsewhere comes to its main town', berlin, undefined, town],
  // 10 km are 0.09 degrees to the north anywhere, and 0.123 to the east there.
  ['and moves from there', at(52.61, 13.5526), berlin, at(43.2805, 14.6887)],
])('%s', (_, place, start, expected) => {
  const { latitude, longitude } = toDemoIsland(place, start);
  // Three digits allow a difference of 0.0005 degrees, about 55 metres in latitude.
  expect(latitude).toBeCloseTo(expected.latitude, 3);
  expect(longitude).toBeCloseTo(expected.longitude, 3);
});
