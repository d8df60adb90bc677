/*
 * Pins down how alpha is rounded, padded and shortened: 5 % of 255 is 12.75, cut to 12, hence
 * "0c".
 */
import { withAlpha } from './withAlpha';

test.each([
  ['#4A88B3', 50, '#4A88B37f'],
  ['#4A88B3', '60', '#4A88B360'],
  ['#000000', 5, '#0000000c'],
  ['#4A88B3ff', 'bf', '#4A88B3bf'],
  ['#fff', 50, '#fff7'],
  ['#fff8', '40', '#fff4'],
  ['transparent', 50, 'transparent'],
])('%s with the alpha %j is %s', (color, alpha, expected) => {
  expect(withAlpha(color, alpha)).toBe(expected);
});
