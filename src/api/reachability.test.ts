import { mockAppState } from '../../test/mockAppState';
import { reachability } from './reachability';
import { waitBeforeRetry } from './waitBeforeRetry';

const ask = jest.fn(async () => {});
const goOn = jest.fn();
mockAppState();
reachability.setCheck(ask);
reachability.onReconnect(goOn);

beforeEach(() => {
  // What is lost from here on is a new outage.
  jest.advanceTimersByTime(60_000);
  ask.mockClear();
  goOn.mockClear();
});

test('a lost server is looked for until it answers; what always fails has nothing loaded again in a circle', async () => {
  reachability.report(false);
  reachability.report(true);
  expect(goOn).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(4_000);
  expect(ask).toHaveBeenCalledTimes(1);
  ask.mockImplementationOnce(async () => reachability.report(true));
  await jest.advanceTimersByTimeAsync(8_000);
  expect(goOn).toHaveBeenCalledTimes(1);

  // It was never quite back.
  reachability.report(false);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(ask).toHaveBeenCalledTimes(2);
  reachability.setConnected(false);
  await jest.advanceTimersByTimeAsync(300_000);
  expect(ask).toHaveBeenCalledTimes(2);
  reachability.setConnected(true);
  expect(goOn).toHaveBeenCalledTimes(2);
});

test('what rests before its next try goes on as soon as the server is back', async () => {
  const retry = jest.fn();
  void waitBeforeRetry(7).then(retry);
  reachability.report(false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(retry).not.toHaveBeenCalled();
  reachability.report(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(retry).toHaveBeenCalled();
});
