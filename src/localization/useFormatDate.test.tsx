/*
 * Checks that a mounted component shows its time anew when the time zone changes. The component is
 * memoised and its `at` stays the same, so the new text can only come from the hook.
 */
import { act, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { timeZone } from '@/platform/timeZone';
import { useFormatDate } from './useFormatDate';

const Time = memo(function Time({ at }: { at: Date }) {
  const formatDate = useFormatDate();
  return <Text>{formatDate(at, 'p')}</Text>;
});

test("a time on the screen changes with the phone's time zone", () => {
  render(<Time at={new Date(2027, 4, 3, 11, 30)} />);
  expect(screen.getByText('11:30 AM')).toBeOnTheScreen();
  // Taken before the spies replace them, so that the mocks can call the originals without calling
  // themselves.
  const { getTimezoneOffset, getHours } = Date.prototype;
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    // An offset smaller by 60 minutes is a zone one hour further east, which matches the extra
    // hour below.
    return getTimezoneOffset.call(this) - 60;
  });
  jest.spyOn(Date.prototype, 'getHours').mockImplementation(function (this: Date) {
    return getHours.call(this) + 1;
  });
  act(timeZone.refresh);
  expect(screen.getByText('12:30 PM')).toBeOnTheScreen();
});
