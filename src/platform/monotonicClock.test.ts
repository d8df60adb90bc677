import { mockAppState } from '../../test/mockAppState';

test('counts the sleep of a device in the background, and ignores a clock that is set in the foreground', async () => {
  const turn = mockAppState();
  const { monotonicNow } = await import('./monotonicClock');
  const start = monotonicNow();
  const passed = () => Math.round((monotonicNow() - start) / 1_000);
  /** Only the clock with the date goes on. */
  const skip = (seconds: number) => jest.setSystemTime(Date.now() + 1_000 * seconds);

  turn('background');
  jest.advanceTimersByTime(5_000);
  skip(1_800);
  expect(passed()).toBe(1_805);
  turn('active');
  skip(86_400);
  jest.advanceTimersByTime(5_000);
  expect(passed()).toBe(1_810);
});
