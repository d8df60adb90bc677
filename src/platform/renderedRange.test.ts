import { growTowards, type RenderedRange, RowSizes, rangeAfterChange, rangeBetween } from './renderedRange';

const keys = [...'abcdefghij'];
/** Rows of 100 points, and one of 300. */
const sizes = new RowSizes();
for (const key of keys) sizes.set(key, key === 'c' ? 300 : 100);
const start: RenderedRange = { first: 0, end: 4, lead: 0 };

test.each([
  ['at the beginning', -50, 250, { first: 0, end: 3, lead: 0 }],
  ['within a long row', 350, 450, { first: 2, end: 3, lead: 200 }],
  ['past the end', 1_150, 1_900, { first: 9, end: 10, lead: 1_100 }],
])('finds the rows %s, from wherever it starts', (_, from, to, rows) => {
  expect(rangeBetween(start, keys, sizes, from, to)).toEqual(rows);
  expect(rangeBetween({ first: 9, end: 10, lead: 1_100 }, keys, sizes, from, to)).toEqual(rows);
});

test.each([
  [
    'a long row by itself, small ones together, and a few only together with others',
    { first: 0, end: 2 },
    7,
    [3, 6, 6],
  ],
  ['a few when they are the last ones', { first: 5, end: 8 }, 10, [10]],
])('renders %s', (_, rows, targetEnd, ends) => {
  const target: RenderedRange = { ...rows, end: targetEnd, lead: 0 };
  let now: RenderedRange = { ...rows, lead: 0 };
  for (const end of ends) {
    now = growTowards(now, target, keys, sizes, true);
    expect(now.end).toBe(end);
  }
});

test('renders first in the direction of scrolling, and drops rows on the other side', () => {
  const now: RenderedRange = { first: 3, end: 6, lead: 500 };
  const target: RenderedRange = { first: 0, end: 10, lead: 0 };
  expect(growTowards(now, target, keys, sizes, true)).toEqual({ first: 3, end: 9, lead: 500 });
  expect(growTowards(now, target, keys, sizes, false)).toEqual({ first: 2, end: 6, lead: 200 });
  expect(growTowards(now, { ...target, first: 5 }, keys, sizes, true)).toEqual({
    first: 5,
    end: 9,
    lead: 700,
  });
});

test.each([
  ['stay the same when others come before them', [...'xyabcdefghij'], { first: 4, end: 6, lead: 440 }],
  ['keep their places when one of them is removed', [...'abdefghij'], { first: 1, end: 3, lead: 100 }],
  ['are those around the anchor', [...'xycabdefghij'], { first: 4, end: 6, lead: 640 }],
  ['stay the same when the anchor moves ahead of them', [...'dabcefghij'], { first: 3, end: 5, lead: 300 }],
  ['stay the same when the anchor moves behind them', [...'abcefghijd'], { first: 2, end: 4, lead: 200 }],
  ['are the first ones when all rows are new', [...'xyz'], { first: 0, end: 2, lead: 0 }],
])('the rendered rows %s', (_, changed, rows) => {
  const before = { first: 2, end: 4, lead: 200 };
  expect(rangeAfterChange(before, keys, changed, sizes, 'd')).toEqual(rows);
});
