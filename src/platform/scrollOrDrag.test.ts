import { createScrollOrDrag } from './scrollOrDrag';

test.each([
  ['content that does not scroll drags the sheet', false, 0, [20, 50, -30], [20, 50, -30]],
  ['at full height, the sheet only follows downwards', true, 0, [-40, -60, -50, 0], [0, 0, 10, 60]],
  ['scrolled content returns to its top first', true, 80, [30, 60], [0, 0]],
])('%s', (_, isScrollable, scrolled, movements, distances) => {
  const finger = createScrollOrDrag();
  finger.setScrolled(scrolled);
  finger.start(0);
  expect(movements.map((translation) => finger.move(translation, isScrollable))).toEqual(distances);
});
