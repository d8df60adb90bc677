/*
 * Replays touches on a normal and an inverted list and counts the calls of `onRefresh` after the
 * finger lifts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RefreshControl } from './RefreshControl.web';

// The first position is the touch, the others are moves. After the slop of 10 and the halving, 100
// to 300 pulls the spinner by 95, beyond the 64 needed; 100 to 160 only by 25.
test.each([
  ['list', 'down far enough', [100, 150, 300], 1],
  ['list', 'down too little', [100, 130, 160], 0],
  ['list', 'down and back', [100, 300, 110], 0],
  ['list', 'up first', [100, 60, 300], 0],
  ['thread', 'up far enough', [300, 250, 100], 1],
  ['thread', 'down', [100, 150, 300], 0],
])('a %s that is pulled %s', async (kind, _, [first = 0, ...positions], times) => {
  const load = jest.fn();
  await render(
    <RefreshControl refreshing={false} onRefresh={load} inverted={kind === 'thread'}>
      <Text>Riders</Text>
    </RefreshControl>,
  );
  const list = screen.getByText('Riders');
  const at = (clientY: number) => ({ touches: [{ clientX: 50, clientY }] });
  fireEvent(list, 'touchStart', at(first));
  for (const clientY of positions) fireEvent(list, 'touchMove', at(clientY));
  fireEvent(list, 'touchEnd');
  expect(load).toHaveBeenCalledTimes(times);
});
