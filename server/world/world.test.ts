/*
 * Checks the generated world as a whole: rides, places, towns and addresses have to fit the same
 * road network. The rides come from `route` with fixed seeds, so a failure can be repeated. The
 * helpers at the top measure rides and distances from the roads for the tests below.
 */
import { findAddress, nearestAddress } from './addresses';
import { distanceKm, nearest, type Point } from './geometry';
import { places } from './places';
import { type RidePoint, route } from './rides';
import { roads } from './roads';
import { towns } from './towns';

const town = (name: string): Point => {
  const found = towns.find((other) => other.name === name);
  if (!found) throw new Error(`There is no ${name}`);
  return found;
};
const roadPoints = roads.flatMap(({ points }) => points);
/**
 * Measures to the nearest point of a road, not to the line between points, so it can overstate the
 * distance but not understate it.
 */
const kmFromRoads = (point: Point) => distanceKm(nearest(roadPoints, point), point);
/**
 * The first position has no predecessor and is compared with itself, which adds 0.
 */
const lengthOf = (ride: readonly RidePoint[]) =>
  ride.reduce((sum, point, index) => sum + distanceKm(ride[index - 1] ?? point, point), 0);

describe('a recorded ride', () => {
  test.each([
    ['Belvento', 80],
    ['Lipnova', 110],
    ['Jezerca', 12],
    ['Tarsa', 25], // an island with four kilometres of road
  ])('from %s has the requested length, stays on the roads and can be ridden', (name, length) => {
    const ride = route(7, town(name), length);
    // Wider than the 5 % that rides.ts works with, because recording skips course points and
    // shifts the others by up to 3 m along both axes, which changes the measured length.
    expect(Math.abs(lengthOf(ride) / length - 1)).toBeLessThan(0.1);
    expect(distanceKm(ride[0] as Point, town(name))).toBeLessThan(1);
    for (const [index, point] of ride.entries()) {
      const before = ride[index - 1];
      if (!before) continue;
      const seconds = point.seconds - before.seconds;
      // Times are rounded to whole seconds, so this also shows that no two neighbouring positions
      // fall on the same second. It keeps the division below from dividing by zero.
      expect(seconds).toBeGreaterThan(0);
      // In metres per second: 30 is 108 km/h, above the highest cruising speed of 21.
      expect((distanceKm(before, point) * 1000) / seconds).toBeLessThan(30);
      expect(Math.abs(point.altitude - before.altitude)).toBeLessThan(50);
    }
    for (const point of ride.filter((_, index) => index % 100 === 0))
      expect(kmFromRoads(point)).toBeLessThan(0.06);
  });

  test('is the same for the same seed only', () => {
    expect(route(1, town('Belvento'), 60)).toEqual(route(1, town('Belvento'), 60));
    expect(route(2, town('Belvento'), 60)).not.toEqual(route(1, town('Belvento'), 60));
  });
});

test('riders can reach every place, and each has an id of its own', () => {
  // Comparing pairs puts the name of the place into the failure message.
  for (const place of places) expect([place.name, kmFromRoads(place) < 0.8]).toEqual([place.name, true]);
  // A set drops duplicates, so the sizes agree only if no id occurs twice, not even once as a
  // place and once as a town.
  expect(new Set([...places, ...towns].map(({ id }) => id)).size).toBe(places.length + towns.length);
});

test('a house is found again by its position and by its id', () => {
  for (const { latitude, longitude } of towns) {
    // A thousandth of a degree of latitude is about 111 m, so the search starts beside the town's
    // centre. The house it finds must then lead back to itself.
    const house = nearestAddress({ latitude: latitude + 0.001, longitude });
    expect(nearestAddress(house)).toEqual(house);
    expect(findAddress(house.id)).toEqual(house);
  }
  expect(findAddress('solvena-belvento.0.9999')).toBeUndefined();
});
