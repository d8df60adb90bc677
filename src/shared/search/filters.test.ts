/*
 * Builds filters from awkward values and runs them through the server's own parser, so that
 * quoting and parsing are checked against each other.
 */
import { parseFilter } from '../../../server/search/filter';
import { joinFilters, valueFilter } from './filters';

test.each(['Pellaro', 'Pike & Dell', 'NOT', 'Quillon (GB)', 'say "hi" \\', 'a" OR make:"b', '-7'])(
  'a filter for %s finds that value and no other',
  (value) => {
    const matches = parseFilter(joinFilters([valueFilter('make', value), undefined, 'sold:false']));
    expect(matches({ objectID: '1', make: value, sold: false })).toBe(true);
    expect(matches({ objectID: '2', make: value, sold: true })).toBe(false);
    // The value that contains OR must stay one quoted text instead of matching this record.
    expect(matches({ objectID: '3', make: 'b', sold: false })).toBe(false);
  },
);
