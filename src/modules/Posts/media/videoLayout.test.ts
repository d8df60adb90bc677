/*
 * Checks the box and transform computed for a video, with sizes as ratios so that the expectations
 * don't depend on the width.
 */
import { getOrientationContingentState } from './videoLayout';

test.each([
  [false, 90, [1, 1], undefined],
  [true, 'left', [1, 1], undefined],
  [true, 0, [1, 0.5625], undefined],
  [true, 180, [1, 0.5625], '180deg'],
  [true, 90, [1.4, 1.4], '90deg'],
  [true, 45, [1, 1], undefined],
])(
  'the layout of a video (not rotated by the server: %s, rotation: %s)',
  (autoRotationOff, rotation, size, rotate) => {
    const { dimensions, transform } = getOrientationContingentState(autoRotationOff, rotation, 400);
    // With a width of 400, a height of 225 gives 0.5625 and a sideways box of 560 gives 1.4.
    const ratios = [dimensions.width, dimensions.height].map((side) => side / 400);
    expect(ratios).toEqual(size.map((ratio) => expect.closeTo(ratio)));
    expect(transform).toEqual(rotate && [{ rotate }]);
  },
);
