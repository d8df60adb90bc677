import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RefreshControl } from './RefreshControl.web';

test.each([
  ['far enough', [100, 150, 300], 1],
  ['too little', [100, 130, 160], 0],
  ['and back', [100, 300, 110], 0],
  ['upwards first', [100, 60, 300], 0],
])('a list that is pulled down %s', async (_, [first = 0, ...way], times) => {
  const load = jest.fn();
  await render(
    <RefreshControl refreshing={false} onRefresh={load}>
      <Text>Riders</Text>
    </RefreshControl>,
  );
  const list = screen.getByText('Riders');
  const at = (clientY: number) => ({ touches: [{ clientX: 50, clientY }] });
  fireEvent(list, 'touchStart', at(first));
  for (const clientY of way) fireEvent(list, 'touchMove', at(clientY));
  fireEvent(list, 'touchEnd');
  expect(load).toHaveBeenCalledTimes(times);
});
