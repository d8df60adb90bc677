import axios from 'axios';
import { readQuery } from './query';

test.each([
  [
    { bounds: { northEast: { latitude: 1, longitude: 2 } }, limit: 5 },
    { bounds: { northEast: { latitude: '1', longitude: '2' } }, limit: '5' },
  ],
  [{ reasons: ['NEAR', 'NEW'] }, { reasons: ['NEAR', 'NEW'] }],
  [
    {
      cursor: [
        { feedKey: 'global:new', after: 7 },
        { feedKey: 'club:1', after: null },
      ],
    },
    {
      cursor: [{ feedKey: 'global:new', after: '7' }, { feedKey: 'club:1' }],
    },
  ],
])('what the HTTP client writes into an address is read back: %j', (params, expected) => {
  const address = new URL(axios.getUri({ url: 'http://localhost/', params }));
  expect(readQuery(address.searchParams)).toEqual(expected);
});

test('no parameter reaches what all records share', () => {
  readQuery(new URLSearchParams('__proto__[isAdmin]=1&a[__proto__][isAdmin]=1'));
  expect({}).not.toHaveProperty('isAdmin');
});
