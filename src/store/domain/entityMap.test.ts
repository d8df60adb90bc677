import { createEntityMap, entriesOf, withRecords } from './entityMap';

const many = (prefix: string, count: number) =>
  Array.from({ length: count }, (_, index) => [`${prefix}${index}`, index] as const);

test('reads like an object, in the order in which the ids were added', () => {
  const map = withRecords(createEntityMap(many('a', 200)), [
    ['new', 1],
    ['a3', -3],
  ]);
  const expected = Object.fromEntries([...many('a', 200), ['new', 1]]);
  expected.a3 = -3;
  expect(map).toEqual(expected);
  expect(entriesOf(map)).toEqual(Object.entries(expected));
  expect(Object.keys({ ...map })).toEqual(Object.keys(expected));
  expect('a7' in map).toBe(true);
  expect('b7' in map).toBe(false);
});

test('an id finds its record or nothing, never an inherited property', () => {
  for (const id of ['constructor', '__proto__', 'toString', 'then']) {
    expect(createEntityMap()[id]).toBeUndefined();
    expect(withRecords({}, [[id, 'mine']])[id]).toBe('mine');
  }
  expect({}).not.toHaveProperty('mine');
});

test('maps that were made from the same one do not change each other', () => {
  const common = createEntityMap(many('a', 100));
  const left = withRecords(common, [['a1', -1], ...many('left', 100)]);
  const right = withRecords(common, [['right', 0]]);
  expect(common).toEqual(Object.fromEntries(many('a', 100)));
  expect(right).toEqual({ ...common, right: 0 });
  expect(withRecords(left, [['right', 5]])).toEqual({
    ...common,
    ...Object.fromEntries(many('left', 100)),
    a1: -1,
    right: 5,
  });
  expect(() => Object.assign(common, { a1: 9 })).toThrow(TypeError);
});
