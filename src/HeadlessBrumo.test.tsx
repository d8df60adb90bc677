/*
 * Shows that a start in the background renders nothing, and that going back there later does not
 * remove the application.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { mockAppState } from '../test/mockAppState';
import { HeadlessBrumo } from './HeadlessBrumo';

const MockApp = () => <Text>Brumo</Text>;
// Jest moves this call above the imports and lets its factory refer to outer variables whose names
// begin with "mock". The arrow function delays reading `MockApp` until rendering, when it is
// initialised.
jest.mock('./App', () => ({ App: () => <MockApp /> }));

it('renders nothing until the rider opens it, and then stays', () => {
  const setAppState = mockAppState('background');
  render(<HeadlessBrumo />);
  expect(screen.queryByText('Brumo')).toBeNull();
  setAppState('active');
  setAppState('background');
  screen.getByText('Brumo');
});
