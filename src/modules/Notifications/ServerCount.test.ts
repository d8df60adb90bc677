import { fetchUnreadCount } from '@/api/notifications';
import { ServerCount } from './ServerCount';

jest.mock('@/api/notifications');

const later = () => {
  let answer = (_count: number) => {};
  const question = new Promise<number>((resolve) => {
    answer = resolve;
  });
  return { question, answer };
};

test.each<[string, (count: ServerCount) => Promise<unknown>, number]>([
  ['an answer', (count) => count.setFrom(Promise.resolve(4)), 4],
  ['a refusal', (count) => count.setFrom(Promise.reject(new Error('refused'))), 2],
  ['an answer without a number', (count) => count.setFrom(Promise.resolve(null)), 2],
  [
    'two answers of which the older comes last: the server is asked',
    (count) => {
      const [older, newer] = [later(), later()];
      const both = [count.setFrom(older.question), count.setFrom(newer.question)];
      newer.answer(3);
      older.answer(4);
      return Promise.all(both);
    },
    7,
  ],
  [
    'a message between question and answer: the server is asked',
    (count) => {
      const { question, answer } = later();
      const taken = count.setFrom(question);
      count.adjust((shown) => shown + 1);
      answer(2);
      return taken;
    },
    7,
  ],
])('%s', async (_, happen, expected) => {
  jest.mocked(fetchUnreadCount).mockResolvedValue(7);
  let shown = 2;
  await happen(
    new ServerCount((next) => {
      shown = next(shown);
    }),
  );
  expect(shown).toBe(expected);
});
