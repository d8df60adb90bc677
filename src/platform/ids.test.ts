import { createShortId, createUuid } from './ids';

test.each([
  ['UUID', createUuid, /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/],
  ['short id', createShortId, /^[\w-]{21}$/],
])('every %s has the right form and is new', (_, create, form) => {
  const ids = Array.from({ length: 1000 }, create);
  expect(ids.every((id) => form.test(id))).toBe(true);
  expect(new Set(ids).size).toBe(1000);
});
