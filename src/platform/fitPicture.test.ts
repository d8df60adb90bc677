import { fitPicture } from './fitPicture';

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
