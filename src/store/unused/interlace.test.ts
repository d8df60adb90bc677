/*
 * Checks the mixing order: two ids among six go before indexes 0 and 3.
 */
import { interlace } from './interlace';

test.each([
  [interlace(['x', 'y'], ['1', '2', '3', '4', '5', '6']), 'x123y456'],
  [interlace(['1', '2', '3', '4'], ['x', 'y', 'z']), 'x1y2z34'],
  [interlace([], ['1', '2']), '12'],
])('%j', (ids, expected) => {
  expect(ids.join('')).toBe(expected);
});
