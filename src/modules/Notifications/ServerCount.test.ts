import { fetchUnreadCount } from '@/api/notifications';
import { executionLag } from '@/api/pendingRequests';
import { ServerCount } from './ServerCount';

jest.mock('@/api/notifications');

const holdResponse = () => {
  let respond = (_count: number) => {};
  const response = new Promise<number>((resolve) => {
    respond = resolve;
  });
  return { response, respond };
};

test.each<[string, (count: ServerCount) => Promise<unknown>, number]>([
  ['a response', (count) => count.setFrom(Promise.resolve(4)), 4],
  ['a failed request', (count) => count.setFrom(Promise.reject(new Error('refused'))), 2],
  ['a response without a number', (count) => count.setFrom(Promise.resolve(null)), 2],
  [
    'two responses of which the older comes last: the count is fetched',
    (count) => {
      const [older, newer] = [holdResponse(), holdResponse()];
      const both = [count.setFrom(older.response), count.setFrom(newer.response)];
      newer.respond(3);
      older.respond(4);
      return Promise.all(both);
    },
    7,
  ],
  [
    'a push message between request and response: the count is fetched',
    (count) => {
      const { response, respond } = holdResponse();
      const update = count.setFrom(response);
      count.adjust((shown) => shown + 1);
      respond(2);
      return update;
    },
    7,
  ],
])('%s', async (_, change, expected) => {
  jest.mocked(fetchUnreadCount).mockResolvedValue(7);
  let shown = 2;
  const changed = change(
    new ServerCount((next) => {
      shown = next(shown);
    }),
  );
  await jest.advanceTimersByTimeAsync(executionLag.ms);
  await changed;
  expect(shown).toBe(expected);
});
