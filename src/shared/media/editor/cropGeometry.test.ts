/*
 * Checks that cropRectangle turns a zoom and a shift in points into pixels of the picture.
 */
import { cropRectangle } from './cropGeometry';

const frame = { width: 300, height: 300 };
/**
 * The filling scale is 300 / 600 = 0.5, so a shift of 50 points moves the crop by 100 pixels.
 */
const picture = { width: 1200, height: 600 };

test.each([
  ['the middle, before the picture is moved', [1, 0, 0], [300, 0, 600, 600]],
  ['the part left of the middle, after the picture was moved to the right', [1, 50, 0], [200, 0, 600, 600]],
  ['a smaller part of an enlarged picture', [2, 150, -150], [300, 300, 300, 300]],
  ['nothing outside of the picture', [1, 400, 1], [0, 0, 600, 600]],
] as const)('the frame contains %s', (_, [scale, x, y], [left, top, width, height]) => {
  expect(cropRectangle({ scale, x, y }, picture, frame)).toEqual({ x: left, y: top, width, height });
});
