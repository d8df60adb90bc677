import { readQuery } from './query';

test('no parameter reaches what all records share', () => {
  readQuery(new URLSearchParams('__proto__[isAdmin]=1&a[__proto__][isAdmin]=1'));
  expect({}).not.toHaveProperty('isAdmin');
});
