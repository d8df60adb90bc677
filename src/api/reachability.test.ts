import { stageAppState } from '../../test/stageAppState';
import { reachability } from './reachability';
import { restBeforeRetry } from './restBeforeRetry';

const ask = jest.fn(async () => {});
const heard: boolean[] = [];
stageAppState();
reachability.lookWith(ask);
reachability.listen((isReachable) => heard.push(isReachable));

test('a lost server is looked for until it answers; what always fails has nothing loaded again in a circle', async () => {
  reachability.note(false);
  reachability.note(true);
  expect(heard).toEqual([true, false]);
  await jest.advanceTimersByTimeAsync(4_000);
  expect(ask).toHaveBeenCalledTimes(1);
  ask.mockImplementationOnce(async () => reachability.note(true));
  await jest.advanceTimersByTimeAsync(8_000);
  expect(heard).toEqual([true, false, true]);

  // It was never quite back.
  reachability.note(false);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(ask).toHaveBeenCalledTimes(2);
  reachability.connect(false);
  await jest.advanceTimersByTimeAsync(300_000);
  expect(ask).toHaveBeenCalledTimes(2);
  reachability.connect(true);
  expect(heard).toEqual([true, false, true, false, true]);
});

test('what rests before its next try goes on as soon as the server is back', async () => {
  const goOn = jest.fn();
  void restBeforeRetry(7, () => {}).then(goOn);
  reachability.note(false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(goOn).not.toHaveBeenCalled();
  reachability.note(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(goOn).toHaveBeenCalled();
});
