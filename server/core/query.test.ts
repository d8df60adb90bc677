/*
 * Checks that "__proto__" in a parameter name leaves the shared prototype untouched.
 */
import { readQuery } from './query';

test('no parameter changes the prototype of all objects', () => {
  readQuery(new URLSearchParams('__proto__[isAdmin]=1&a[__proto__][isAdmin]=1'));
  expect({}).not.toHaveProperty('isAdmin');
});
