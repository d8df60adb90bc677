import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { HeadlessBrumo } from './HeadlessBrumo';
import { type ApplicationState, appState } from './platform/appState';

const MockApp = () => <Text>Brumo</Text>;
jest.mock('./App', () => ({ App: () => <MockApp /> }));

it('draws nothing until the rider comes, and then stays', () => {
  const state = jest.spyOn(appState, 'current').mockReturnValue('background');
  const listeners = new Set<(state: ApplicationState) => void>();
  jest.spyOn(appState, 'listen').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const turn = (next: ApplicationState) =>
    act(() => {
      state.mockReturnValue(next);
      for (const listener of listeners) listener(next);
    });

  render(<HeadlessBrumo />);
  expect(screen.queryByText('Brumo')).toBeNull();
  turn('active');
  turn('background');
  screen.getByText('Brumo');
});
