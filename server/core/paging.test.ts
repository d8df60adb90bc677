/*
 * Checks which items and cursors a page gets for each kind of request, on seven items of which two
 * share a time.
 */
import { type PageRequest, pageOf } from './paging';

// Two items share the moment 40.
const items = [10, 20, 30, 40, 40, 50, 60].map((at, index) => ({ at, id: `${at}/${index}` }));
/**
 * Two items per page, unless a case sets its own limit.
 */
const page = (request: PageRequest) =>
  pageOf(items, { time: ({ at }) => at, id: ({ id }) => id }, { limit: '2', ...request });

// Pages can exceed the limit: above 20 in ascending order, the two nearest items are 40 and 30,
// but the other 40 shares its time with the first and joins them, which makes three.
test.each<[string, PageRequest, readonly number[], object]>([
  ['the first page', {}, [60, 50], { before: 60, after: 50, has_previous: false }],
  ['a page that would part two items of one moment', { after: '50' }, [40, 40], { after: 40 }],
  ['the last page', { after: '30' }, [20, 10], { before: 20, after: null, has_previous: true }],
  ['what a list has missed', { before: '50' }, [60], { before: 60, after: null }],
  ['too much that a list has missed', { before: '20' }, [60, 50], { after: 50 }],
  ['nothing new', { before: '60' }, [], { before: 60, after: null }],
  [
    'the items right above a list',
    { after: '20', order: 'asc' },
    [40, 40, 30],
    { before: 40, has_previous: true },
  ],
  [
    'a page from an anchor on',
    { anchor: '30/2' },
    [30, 20],
    { has_previous: true, anchor: { requested: true, found: true } },
  ],
  ['an anchor that is gone', { anchor: '35/9' }, [60, 50], { anchor: { requested: true, found: false } }],
])('%s', (_, request, times, cursors) => {
  const { data, cursors: found } = page(request);
  expect(data.map(({ at }) => at)).toEqual(times);
  expect(found).toMatchObject(cursors);
});
