import { fitPicture, scaleCrop } from './fitPicture';

const landscape = { width: 3000, height: 2000 };
const square = { width: 1000, height: 1000 };

test.each([
  ['small enough', { width: 800, height: 600 }, { maxSize: 1200 }, null],
  ['too large', landscape, { maxSize: 1200 }, { scaleTo: { width: 1200, height: 800 } }],
  [
    'cut and scaled',
    landscape,
    { shape: square },
    { crop: { x: 500, y: 0, width: 2000, height: 2000 }, scaleTo: square },
  ],
  [
    'cut but never enlarged',
    { width: 500, height: 900 },
    { shape: square, maxSize: 1200 },
    { crop: { x: 0, y: 200, width: 500, height: 500 } },
  ],
  [
    'of the right shape',
    square,
    { shape: { width: 500, height: 500 } },
    { scaleTo: { width: 500, height: 500 } },
  ],
])('%s', (_, picture, frame, edit) => {
  expect(fitPicture(picture, frame)).toEqual(edit);
});

// The package refuses a part that is a pixel too large.
test.each([
  ['a copy of half the size', { width: 500, height: 333 }, { x: 0, y: 0, width: 500, height: 333 }],
  [
    'a copy whose height was rounded down',
    { width: 1000, height: 666 },
    { x: 0, y: 0, width: 1000, height: 666 },
  ],
  ['one without its last column', { width: 999, height: 667 }, { x: 0, y: 0, width: 999, height: 666 }],
])('a part that reaches the edges stays within %s', (_, copy, part) => {
  expect(scaleCrop({ x: 0, y: 0, width: 1000, height: 667 }, { width: 1000, height: 667 }, copy)).toEqual(
    part,
  );
});
