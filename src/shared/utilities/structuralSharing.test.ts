import { shareStructure } from './structuralSharing';

const message = (_id: string, text = _id) => ({ _id, createdAt: new Date(0), user: { name: 'Ada' }, text });

test('unchanged records keep their objects, also at another place in the list', () => {
  const before = [message('b'), message('a')];
  const now = shareStructure(before, [message('c'), message('b'), message('a', 'edited')]);
  expect(now).toEqual([message('c'), message('b'), message('a', 'edited')]);
  expect(now[1]).toBe(before[0]);
  expect(now[2]?.user).toBe(before[1]?.user);
  expect(shareStructure(before, [message('b'), message('a')])).toBe(before);
});

test.each([
  [undefined, [1]],
  [[1, 2], [2]],
  [{ a: 1 }, { a: null }],
  [{ a: 1 }, [1]],
  [new Date(0), new Date(1)],
])('%j is replaced by %j', (before, now) => {
  expect(shareStructure(before, now)).toEqual(now);
});
