/*
 * Checks the order, the filter and the removal of duplicates in `mergePlaces` with one fixed set
 * of hits and predictions.
 */
import { mergePlaces } from './mergePlaces';

/**
 * "Poco" has the most posts but no id, so it must not appear for any query.
 */
const hits = [
  { googlePlaceId: 'jez', humanized: 'Jezerca', numPosts: 9 },
  { googlePlaceId: 'por', humanized: 'Porto Sabino', numPosts: 2 },
  { googlePlaceId: 'pod', humanized: 'Podgorina', numPosts: 5 },
  { humanized: 'Poco', numPosts: 50 },
];
/**
 * "por" repeats the id of a hit, "pos" has to fall back to its name, and the empty id must be
 * dropped.
 */
const predictions = [
  { place_id: 'por', description: 'Porto Sabino, Solvena' },
  { place_id: 'plz', description: 'Plaza Po', name: 'Plaza' },
  { place_id: 'pos', name: 'Post office' },
  { place_id: '', name: 'Nowhere' },
];

test.each([
  // Suggestions for the previous text are dropped when the text is cleared.
  ['', ['Jezerca', 'Podgorina', 'Porto Sabino']],
  ['PO', ['Podgorina', 'Porto Sabino', 'Plaza Po', 'Post office']],
  ['jez', ['Jezerca', 'Porto Sabino, Solvena', 'Plaza Po', 'Post office']],
])('places for "%s"', (query, names) => {
  expect(mergePlaces(hits, predictions, query).map(({ humanized }) => humanized)).toEqual(names);
});
