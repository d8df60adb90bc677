/*
 * Runs the application's `withQuery` against the server's own `readQuery`, so that the two sides
 * can't drift apart in how they write lists, records and special characters.
 */
import { readQuery } from '../../server/core/query';
import { withQuery } from './withQuery';

// Each row has the parameters, the exact query, and what the server reads from it. Values come
// back as text: 5 as '5', `true` as 'true'. The second cursor's `after: null` isn't written, so
// only its `feedKey` comes back.
test.each([
  [
    { bounds: { northEast: { latitude: 1, longitude: -2.5 } }, limit: 5 },
    '?bounds%5BnorthEast%5D%5Blatitude%5D=1&bounds%5BnorthEast%5D%5Blongitude%5D=-2.5&limit=5',
    { bounds: { northEast: { latitude: '1', longitude: '-2.5' } }, limit: '5' },
  ],
  [{ reasons: ['NEAR', 'NEW'] }, '?reasons%5B%5D=NEAR&reasons%5B%5D=NEW', { reasons: ['NEAR', 'NEW'] }],
  [
    {
      cursor: [
        { feedKey: 'global:new', after: 7 },
        { feedKey: 'club:1', after: null },
      ],
    },
    '?cursor%5B0%5D%5BfeedKey%5D=global:new&cursor%5B0%5D%5Bafter%5D=7&cursor%5B1%5D%5BfeedKey%5D=club:1',
    {
      cursor: [{ feedKey: 'global:new', after: '7' }, { feedKey: 'club:1' }],
    },
  ],
  [
    { input: "Zürich & (Bern), $5 + 'x'", since: new Date(0), isComplete: true, after: undefined },
    "?input=Z%C3%BCrich+%26+(Bern),+$5+%2B+'x'&since=1970-01-01T00:00:00.000Z&isComplete=true",
    { input: "Zürich & (Bern), $5 + 'x'", since: '1970-01-01T00:00:00.000Z', isComplete: 'true' },
  ],
  [{ after: undefined }, '', {}],
])('what goes into an address is read back: %j', (params, query, expected) => {
  const url = withQuery('http://localhost/', params);
  expect(url).toBe(`http://localhost/${query}`);
  // `searchParams` reads "+" as a space, which is why a real plus has to travel as "%2B".
  expect(readQuery(new URL(url).searchParams)).toEqual(expected);
});

test('parameters join those that the address has', () => {
  expect(withQuery('/geocode?latlng=1,2', { key: 'a' })).toBe('/geocode?latlng=1,2&key=a');
});
