import { act, render } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';
import { DoubleTapShield, useDoubleTapGuard } from './doubleTapGuard';
import { lateTaps } from './lateTaps';

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

function Steps({ step }: { step: number }) {
  useDoubleTapGuard(step);
  return <DoubleTapShield />;
}

test('new content takes no touches for a moment, and no longer', () => {
  const { rerender, toJSON } = render(<Steps step={1} />);
  wait(400);
  expect(toJSON()).toBeNull();
  rerender(<Steps step={2} />);
  wait(300);
  rerender(<Steps step={3} />);
  wait(300);
  expect(toJSON()).not.toBeNull();
  wait(100);
  expect(toJSON()).toBeNull();
});

test('a busy phone judges a tap by the time at which it was made', () => {
  const { rerender } = render(<Steps step={1} />);
  rerender(<Steps step={2} />);
  const start = performance.now();
  wait(5_000);
  const isCaptured = (timestamp: number) =>
    lateTaps.onStartShouldSetResponderCapture?.({ nativeEvent: { timestamp } } as GestureResponderEvent);
  expect([start - 100, start + 300, start + 500].map(isCaptured)).toEqual([true, true, false]);
});
