/*
 * Drives the bar through store actions and a fake clock, and reads the result from the store's
 * clearing flag or from the rendered tree. The waits add up within a test, so their order matters:
 * a text is first flagged for clearing after its reading time, and leaves the tree when the slide
 * of 300 ms has ended.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { actionCreators as bar } from '@/store/notificationBar/notificationBarSlice';
import { actionTypeKeys } from '@/store/resetAction';
import { renderInApp } from '../../test/render';
import { NotificationBar } from './NotificationBar';

/**
 * Advances inside act, so that effects and renders caused by the timers are done before the next
 * check.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a text stays as long as it takes to read, also over a sign-out, and then slides out', () => {
  const { store } = renderInApp(<NotificationBar />);
  act(() => void store.dispatch(bar.addSuccessMessage('Your account is gone. Ride safe, Lena.')));
  act(() => void store.dispatch({ type: actionTypeKeys.RESET }));

  // This text's reading time is 2800 ms: at 2799 the bar is not clearing yet, and the next
  // millisecond starts the slide.
  wait(2799);
  expect(store.getState().notificationBar.clearing).toBe(false);
  wait(1);
  wait(299);
  // Arrives 299 ms into the slide, one before the old text would be removed. The 1000 ms that
  // follow pass that moment, so the old timer must not take the new text with it.
  act(() => void store.dispatch(bar.addSuccessMessage('One more thing. Ride safe.')));
  wait(1000);
  screen.getByText(/One more thing/);
  wait(3000);
  wait(300);
  expect(screen.toJSON()).toBeNull();
});

test('the same failure twice in a row is read out twice, and stays as long as the second one takes', () => {
  const readOut = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear();
  const { store } = renderInApp(<NotificationBar />);
  const fail = () => act(() => void store.dispatch(bar.addError('No connection')));
  fail();
  wait(2000);
  fail();
  expect(readOut.mock.calls).toEqual([['No connection'], ['No connection']]);
  // This is 4399 ms after the first failure but 2399 after the second, so the time has to count
  // from the second.
  wait(2399);
  expect(store.getState().notificationBar.clearing).toBe(false);
});

test('an upload stays until it ends or the rider taps it, and its late progress does not bring it back', () => {
  const { store } = renderInApp(<NotificationBar />);
  act(() => void store.dispatch(bar.setImgUploading()));
  // Uploads have no reading time, so even a minute changes nothing.
  wait(60_000);
  fireEvent.press(screen.getByRole('alert'));
  wait(300);
  // Comes after the slide has removed the bar: progress alone must not show it again.
  act(() => void store.dispatch(bar.setProgressPercentage(70)));
  expect(screen.toJSON()).toBeNull();
});

test('the second tap of a double tap does not dismiss the failure that the first one has caused', () => {
  const { store } = renderInApp(<NotificationBar />);
  act(() => void store.dispatch(bar.addError('No connection')));
  const tapAfter = (milliseconds: number) => {
    wait(milliseconds);
    fireEvent.press(screen.getByRole('alert'));
    return store.getState().notificationBar.clearing;
  };
  // The entries run in order and their waits add up: the first tap comes 300 ms after the text and
  // is ignored, the second at 500 ms and dismisses it.
  expect([tapAfter(300), tapAfter(200)]).toEqual([false, true]);
});
