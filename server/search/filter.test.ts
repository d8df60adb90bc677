/*
 * Checks both filter syntaxes against three small bikes: the text form of `parseFilter` and the
 * nested lists of `readFacetFilters`. Both return a predicate, which `found` turns into a string
 * of ids, so "ac" means that bikes a and c match.
 */
import { parseFilter, readFacetFilters } from './filter';

const bikes = [
  { objectID: 'a', make: 'Pellaro', year: 1988, tags: ['red', 'fast'], sold: false, seat: { height: 78 } },
  { objectID: 'b', make: 'Pike & Dell', year: 1994, tags: ['red'], sold: true },
  { objectID: 'c', make: 'Quillon (GB)', year: 2020, tags: [], sold: false, note: 'AND now' },
];
const found = (matches: ReturnType<typeof parseFilter>) =>
  bikes
    .filter(matches)
    .map(({ objectID }) => objectID)
    .join('');

// In the row with AND before OR, `sold:false` matches a and c, and the OR after it matches a and
// b, which leaves a. The parentheses in the next row give a and b instead.
test.each([
  ['make:pellaro', 'a'],
  ['sold:false', 'ac'],
  ['tags:red AND NOT tags:fast', 'b'],
  ['year = 1994 OR year>2000', 'bc'],
  ['year >= 1988 AND year != 1994', 'ac'],
  ['seat.height < 80', 'a'],
  // What is not there is neither equal nor unequal.
  ['seat.height != 80', 'a'],
  // An OR binds closer than an AND, and parentheses closer still.
  ['sold:false AND make:Pellaro OR make:"Pike & Dell"', 'a'],
  ['(sold:false AND make:Pellaro) OR make:"Pike & Dell"', 'ab'],
  ['NOT (make:Pellaro OR year:2020)', 'b'],
  ['make:Pike & Dell AND sold:true', 'b'],
  ["note:'AND now' OR \"make\":'Pellaro'", 'ac'],
  ['make:"Quillon (GB)"', 'c'],
])('%s finds %s', (text, ids) => {
  expect(found(parseFilter(text))).toBe(ids);
});

test.each([
  'make',
  'make:',
  'make: AND sold:true',
  'year > old',
  '(sold:true',
  'sold:true)',
  'NOT',
  'make:"Pellaro',
  'process.exit()',
])('%s is malformed', (text) => {
  expect(() => parseFilter(text)).toThrow(/^filters: Expected .+ at col \d+$/);
});

test('parentheses without end are refused, and not followed', () => {
  // Parentheses and NOT both recurse through `readOne`, so both count towards its depth limit.
  expect(() => parseFilter('('.repeat(100_000))).toThrow('fewer parentheses');
  expect(() => parseFilter('NOT '.repeat(100_000))).toThrow('fewer parentheses');
});

// A lone string counts as a list of one. Bike c has no tags at all and so passes `tags:-fast`.
test.each([
  [['make:Pellaro', 'tags:red'], 'a'],
  [[['make:Pellaro', 'year:2020'], 'sold:false'], 'ac'],
  [['tags:-fast'], 'bc'],
  ['sold:true', 'b'],
])('the facet filters %j find %s', (filters, ids) => {
  expect(found(readFacetFilters(filters))).toBe(ids);
});
