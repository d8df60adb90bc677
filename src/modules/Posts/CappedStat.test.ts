/*
 * Checks both edges: zero before and after likes, and counts around the cap.
 */
import { withCap } from './CappedStat';

test.each([
  [0, false, ''],
  [0, true, '0'],
  [1, true, '1'],
  [999, true, '999'],
  [1_000, true, '999+'],
])('%p likes, with earlier ones: %p', (count, wasPositive, expected) => {
  expect(withCap(999, count, wasPositive)).toBe(expected);
});
