/*
 * Plays failures of a picture through on fake timers. With three retries there are four attempts,
 * so the first three errors each start a pause and the fourth is reported.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { CacheImage } from '@/shared/components/CacheImage';
import { renderInApp } from '../../../test/render';
import { CacheImageWithBackoff } from './CacheImageWithBackoff';

test('retries a picture after increasing pauses, and then gives up', () => {
  jest.useFakeTimers();
  const onError = jest.fn();
  renderInApp(
    <CacheImageWithBackoff url="a" imageWidth={1} imageHeight={1} maxRetries={3} onError={onError} />,
  );
  const picture = () => screen.UNSAFE_queryByType(CacheImage);
  for (const pause of [500, 1_000, 2_000]) {
    // This also proves that the picture is back after the previous pause, since the event needs an
    // element to fire on.
    fireEvent(picture() as never, 'error');
    act(() => jest.advanceTimersByTime(pause - 1));
    expect(picture()).toBeNull();
    act(() => jest.advanceTimersByTime(1));
  }
  expect(onError).not.toHaveBeenCalled();
  fireEvent(picture() as never, 'error');
  expect(onError).toHaveBeenCalledTimes(1);
  // No timer may bring the picture back after the last failure.
  act(() => jest.advanceTimersByTime(60_000));
  expect(picture()).toBeNull();
});
