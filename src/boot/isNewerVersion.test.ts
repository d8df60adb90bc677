import { isNewerVersion } from './isNewerVersion';

it.each([
  ['1.82.0', '1.81.0', true],
  ['1.81.0', '1.81.0', false],
  ['2.0.0', '10.0.0', false],
  ['1.81.1', '1.81', false],
  ['1.82rc1.0', '1.81.9', true],
])('%s is newer than %s: %s', (a, b, expected) => {
  expect(isNewerVersion(a, b)).toBe(expected);
});

it.each([
  ['2', '1.81.0', 'Unable to parse versions data: 2/1.81.0'],
  ['1.x.0', '1.81.0', 'Unable to parse major/minor version: x/81'],
])('cannot read %s against %s', (a, b, message) => {
  expect(() => isNewerVersion(a, b)).toThrow(message);
});
