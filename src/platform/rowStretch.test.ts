import { approach, cover, follow, RowSizes, type Stretch } from './rowStretch';

const keys = [...'abcdefghij'];
/** Rows of 100 points, and one of 300. */
const sizes = new RowSizes();
for (const key of keys) sizes.set(key, key === 'c' ? 300 : 100);
const start: Stretch = { first: 0, end: 4, lead: 0 };

test.each([
  ['at the beginning', -50, 250, { first: 0, end: 3, lead: 0 }],
  ['within a long row', 350, 450, { first: 2, end: 3, lead: 200 }],
  ['past the end', 1_150, 1_900, { first: 9, end: 10, lead: 1_100 }],
])('finds the rows %s, from wherever it starts', (_, from, to, rows) => {
  expect(cover(start, keys, sizes, from, to)).toEqual(rows);
  expect(cover({ first: 9, end: 10, lead: 1_100 }, keys, sizes, from, to)).toEqual(rows);
});

test('goes one row at a time, first the way that the list moves', () => {
  const target = cover(start, keys, sizes, 500, 900);
  const steps = [start];
  while (steps.length < 9) steps.push(approach(steps.at(-1) as Stretch, target, keys, sizes, true));
  expect(steps.slice(1, 5).map(({ end }) => end)).toEqual([5, 6, 7, 7]);
  expect(steps.at(-1)).toEqual(target);
});

test.each([
  ['stay the same when others come before them', [...'xyabcdefghij'], { first: 4, end: 6, lead: 440 }],
  ['keep their places when one of them goes', [...'abdefghij'], { first: 1, end: 3, lead: 100 }],
  ['are those around the one that is read', [...'xycabdefghij'], { first: 4, end: 6, lead: 640 }],
  ['are the first ones when all are others', [...'xyz'], { first: 0, end: 2, lead: 0 }],
])('the rows that are drawn %s', (_, changed, rows) => {
  const before = { first: 2, end: 4, lead: 200 };
  expect(follow(before, keys, changed, sizes, 'd')).toEqual(rows);
});
