/*
 * Checks with simulated time when TextRollover swaps its values.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TextRollover } from './TextRollover';

const likes = (count: number) => <TextRollover text={count} renderText={(text) => <Text>{text}</Text>} />;
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('the old value stays until it has moved out, and after several changes the last value is shown', () => {
  render(likes(9));
  screen.rerender(likes(10));
  wait(80);
  screen.getByText('9');
  // Half of the default 150 ms is 75, and the swap waits 1.1 times that, 82.5 ms. So 9 is still
  // there at 80 ms and 10 at 83.
  wait(3);
  screen.getByText('10');

  screen.rerender(likes(11));
  wait(50);
  // This change cancels the pending swap to 11.
  screen.rerender(likes(10));
  wait(1000);
  screen.getByText('10');
});
