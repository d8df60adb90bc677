/*
 * Moves a mocked app state between background and active, and records the order of calls. Ten
 * seconds away stay within the 30-second grace period, and the minute afterwards shows that the
 * return has cancelled the timer.
 */
import { mockAppState } from '../../test/mockAppState';
import { closeInBackground } from './closeInBackground';

test('an iPhone in a pocket keeps no connection open, and a glance at another application costs none', () => {
  const turnTo = mockAppState();
  const calls: string[] = [];
  const isClosed = closeInBackground({ close: () => calls.push('close'), open: () => calls.push('open') });

  turnTo('background');
  jest.advanceTimersByTime(10_000);
  turnTo('active');
  jest.advanceTimersByTime(60_000);
  expect(calls).toEqual([]);

  turnTo('background');
  jest.advanceTimersByTime(3_600_000);
  expect([calls, isClosed()]).toEqual([['close'], true]);
  turnTo('active');
  expect([calls, isClosed()]).toEqual([['close', 'open'], false]);
});
