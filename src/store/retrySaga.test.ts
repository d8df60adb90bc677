/*
 * Runs `retrySaga` without a store, on simulated time, and checks the number of calls, the total
 * pause and that cancelling ends the attempts.
 */
import { runSaga } from 'redux-saga';
import { RequestFailure } from '@/api/http';
import { retrySaga } from './retrySaga';

const failure = (status?: number) =>
  new RequestFailure('no', '/path', undefined, status ? { status, headers: {}, data: {} } : undefined);

// The last columns are calls and pauses in milliseconds. Pauses of 2,000 lie only between
// attempts: five attempts make four pauses, 8,000, and three make two, 4,000.
test.each([
  ['is gone', [failure(410)], 1, 0],
  ['is always refused', Array(5).fill(failure(500)), 5, 8_000],
  ['is there at the third attempt', [failure(), failure(404)], 3, 4_000],
])('a record that %s: %#', async (_, failures: RequestFailure[], calls, pauses) => {
  const operation = jest.fn(async (id: string) => `${id} is here`);
  for (const error of failures) operation.mockRejectedValueOnce(error);
  const start = Date.now();
  const result = runSaga({ onError: () => {} }, () => retrySaga(operation, 'ada'))
    .toPromise()
    .catch((error: Error) => error);
  await jest.runAllTimersAsync();

  expect(await result).toBe(calls > failures.length ? 'ada is here' : failures.at(-1));
  expect(operation.mock.calls).toEqual(Array(calls).fill(['ada']));
  expect(Date.now() - start).toBe(pauses);
});

test('a cancelled worker makes no further attempt', async () => {
  const operation = jest.fn(async () => Promise.reject(failure()));
  const worker = runSaga({}, () => retrySaga(operation));
  // After 1,000 ms the worker is halfway through its first pause, so there is a second attempt for
  // the cancellation to prevent.
  await jest.advanceTimersByTimeAsync(1_000);
  worker.cancel();
  await jest.runAllTimersAsync();
  expect(operation).toHaveBeenCalledTimes(1);
});
