/*
 * Drives the toast host with fake timers, once through the loading hook and once through showToast
 * directly. The waits are chosen around the durations, so that a timer left over from an earlier
 * toast would show up as a missing or lingering card.
 */
import { act, screen } from '@testing-library/react-native';
import { currentToasts, FADE_MS, hideToast, showToast, type Toast } from '@/shared/toasts/toasts';
import { useLoadingToast } from '@/shared/toasts/useLoadingToast';
import { renderInApp } from '../../test/render';
import { ToastHost } from './ToastHost';

/**
 * Timers change the toasts outside React, so act is needed to have the result rendered before the
 * next expectation.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const spinners = () => screen.queryAllByTestId('toast-spinner').length;

// The list of toasts lives in a module and outlasts a rendered tree. Hiding and then waiting for
// the fade empties it for the next test.
afterEach(() => {
  for (const { id } of currentToasts()) act(() => hideToast(id));
  wait(FADE_MS);
});

function Screen({ isLoading }: { isLoading: boolean }) {
  useLoadingToast(isLoading);
  return <ToastHost />;
}

test('a spinner ends with the loading, or after two seconds, and no timer ends that of another loading', () => {
  renderInApp(<Screen isLoading />);
  expect(spinners()).toBe(1);
  wait(1500);
  screen.rerender(<Screen isLoading={false} />);
  // Only 1800 ms have passed since the start, so it is the end of the loading that removed the
  // spinner, not the two-second limit.
  wait(300);
  expect(spinners()).toBe(0);

  screen.rerender(<Screen isLoading />);
  // The limit of the first loading would fall 200 ms into this one. The spinner being there after
  // 1900 ms shows that the old timer did not end it.
  wait(1900);
  expect(spinners()).toBe(1);
  wait(400);
  expect(spinners()).toBe(0);
});

test('a text takes the place of the last one there, goes by itself, and leaves a spinner alone', () => {
  renderInApp(<ToastHost />);
  const show = (toast: Partial<Toast>, duration?: number) =>
    act(() => {
      showToast({ kind: 'plain', text: '', position: 'center', backgroundColor: 'gray', ...toast }, duration);
    });

  show({ kind: 'loading' });
  show({ text: 'Profile updated' }, 1000);
  wait(900);
  show({ text: 'Club saved' }, 1000);
  show({ text: 'Nothing was deleted', position: 'bottom' }, 5000);
  // The first text would have ended 1000 ms after it was shown, which is now 200 ms ago. Its
  // replacement is 300 ms old and must not be taken along.
  wait(300);
  expect(screen.queryByText('Profile updated')).toBeNull();
  screen.getByText('Club saved');
  wait(1000);
  expect(screen.queryByText('Club saved')).toBeNull();
  screen.getByText('Nothing was deleted');
  expect(spinners()).toBe(1);
});
