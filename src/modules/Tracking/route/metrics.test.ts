/*
 * Checks the figures of small, made-up rides. Their positions lie on one meridian, so a distance
 * can be read directly from the metres given to `at`. Times are small plain numbers where only
 * their order matters.
 */
import type { LocationFix } from '@/model/records';
import { getDuration, getMetrics } from './metrics';

/** A metre for each hundred-thousandth of a degree, nearly. */
const METRE = 360 / (2 * Math.PI * 6_371_000);

const at = (timestamp: number, metres: number, coords: Partial<LocationFix['coords']> = {}): LocationFix => ({
  timestamp,
  coords: { latitude: metres * METRE, longitude: 14, ...coords },
});

test('all figures of an empty ride are 0', () => {
  expect(getMetrics([], [])).toEqual({
    avgSpeed: 0,
    maxSpeed: 0,
    distance: 0,
    elevationGain: 0,
    maxElevation: 0,
  });
});

test('speeds and heights that the device did not report are ignored', () => {
  const fixes = [
    at(1, 0, { speed: 10, altitude: 100 }),
    at(2, 0, { altitude: 90 }),
    at(3, 0, { speed: 20, altitude: 95 }),
    at(4, 0, { speed: -1, altitude: null }),
    at(5, 0, { speed: null, altitude: 120 }),
  ];
  // An unknown speed counts as 0 in the average: (10 + 0 + 20 + 0 + 0) / 5 = 6. Only the climb
  // from 90 to 95 counts, as a step next to a missing height adds nothing.
  expect(getMetrics(fixes, [{ start: 0 }])).toMatchObject({
    avgSpeed: 6,
    maxSpeed: 20,
    elevationGain: 5,
    maxElevation: 120,
  });
});

test.each([
  ['one stretch', [{ start: 0 }], 500],
  ['none', [], 0],
  ['a pause, whose distance does not count', [{ start: 0, end: 2 }, { start: 3 }], 400],
  ['positions at the exact start and end of a stretch', [{ start: 1, end: 3 }], 200],
  ['a position that ends one stretch and begins another', [{ start: 0, end: 2 }, { start: 2 }], 500],
  ['a pause within a pause', [{ start: 0, end: 1 }, { start: 2, end: 2 }, { start: 4 }], 200],
])('distance with %s', (_, timings, metres) => {
  // Six positions, 100 m apart. With a pause from 2 to 3, the step between those two starts before
  // the second stretch and is dropped: 500 - 100 = 400.
  const fixes = [0, 1, 2, 3, 4, 5].map((time) => at(time, time * 100));
  expect(getMetrics(fixes, timings).distance).toBeCloseTo(metres, 6);
});

test('only the last stretch can be without an end', () => {
  // 1,000 for the first stretch and 8,000 - 5,000 for the open one. Below, the first stretch has
  // no end and adds nothing.
  expect(getDuration([{ start: 0, end: 1_000 }, { start: 5_000 }], 8_000)).toBe(4_000);
  expect(getDuration([{ start: 0 }, { start: 5_000 }], 8_000)).toBe(3_000);
  expect(getDuration([])).toBe(0);
});
