import { act, render } from '@testing-library/react-native';
import { AppState, type AppStateStatus, type GestureResponderEvent } from 'react-native';
import { DoubleTapShield, useDoubleTapGuard } from './doubleTapGuard';
import { lateTaps } from './lateTaps';

const stateListeners = jest.mocked(AppState.addEventListener).mock.calls.map(([, listener]) => listener);
const changeState = (state: AppStateStatus) => {
  for (const listener of stateListeners) listener(state);
};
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

test.each([
  ['that has not slept', 0],
  ['that has slept for a day', 86_400_000],
])('a busy phone %s judges a tap by the time at which it was made', (_, slept) => {
  changeState('background');
  changeState('active');
  const isTaken = (time: number) =>
    lateTaps.onStartShouldSetResponderCapture?.({
      nativeEvent: { timestamp: time - slept },
    } as GestureResponderEvent);
  const { rerender } = render(<Steps step={1} />);
  const start = performance.now();
  expect(isTaken(start)).toBe(false);
  rerender(<Steps step={2} />);
  wait(5_000);
  expect([start + 100, start + 300, start + 500].map(isTaken)).toEqual([true, true, false]);
});
