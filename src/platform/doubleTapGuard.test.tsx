import { act, render } from '@testing-library/react-native';
import { DoubleTapShield, useDoubleTapGuard } from './doubleTapGuard';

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
