/*
 * Halves round upwards, also below zero: -100.5 becomes -100, hence -1.
 */
import { round } from './utilities';

test.each([
  ['cents', round(1.005, 2), 1.01],
  ['cents below zero', round(-1.005, 2), -1],
  ['a half', round(-2.5, 0), -2],
  ['next to nothing', round(1e-7, 2), 0],
])('%s', (_, result, expected) => expect(result).toBe(expected));
