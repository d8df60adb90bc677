/*
 * Checks both halves of `withIds`: what it encodes, and what it throws for, since encoding alone
 * would leave dots unchanged.
 */
import { withIds } from './urls';

test('an id from outside stays one segment of the path, or is no id', () => {
  expect(withIds('/v2/posts', 'a/../b?c=1#d %', 'uploads')).toBe(
    '/v2/posts/a%2F..%2Fb%3Fc%3D1%23d%20%25/uploads',
  );
  for (const id of ['', '.', '..']) expect(() => withIds('/v2/posts', id)).toThrow('is no id');
});
