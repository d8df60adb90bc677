import { mockAppState } from '../../test/mockAppState';
import { reachability } from './reachability';
import { waitBeforeRetry } from './waitBeforeRetry';

const check = jest.fn(async () => {});
const onReconnect = jest.fn();
mockAppState();
reachability.setCheck(check);
reachability.onReconnect(onReconnect);

beforeEach(() => {
  // What is lost from here on is a new outage.
  jest.advanceTimersByTime(60_000);
  check.mockClear();
  onReconnect.mockClear();
});

test('a lost server is checked until it responds; a request that always fails reloads nothing', async () => {
  reachability.report(false);
  reachability.report(true);
  expect(onReconnect).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(4_000);
  expect(check).toHaveBeenCalledTimes(1);
  check.mockImplementationOnce(async () => reachability.report(true));
  await jest.advanceTimersByTimeAsync(8_000);
  expect(onReconnect).toHaveBeenCalledTimes(1);

  // Still the same outage.
  reachability.report(false);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(check).toHaveBeenCalledTimes(2);
  reachability.setConnected(false);
  await jest.advanceTimersByTimeAsync(300_000);
  expect(check).toHaveBeenCalledTimes(2);
  reachability.setConnected(true);
  expect(onReconnect).toHaveBeenCalledTimes(2);
});

test('a pause before a retry ends as soon as the server is back', async () => {
  const retry = jest.fn();
  void waitBeforeRetry(7).then(retry);
  reachability.report(false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(retry).not.toHaveBeenCalled();
  reachability.report(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(retry).toHaveBeenCalled();
});
