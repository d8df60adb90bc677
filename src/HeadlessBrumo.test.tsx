import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { mockAppState } from '../test/mockAppState';
import { HeadlessBrumo } from './HeadlessBrumo';

const MockApp = () => <Text>Brumo</Text>;
jest.mock('./App', () => ({ App: () => <MockApp /> }));

it('draws nothing until the rider comes, and then stays', () => {
  const turn = mockAppState('background');
  render(<HeadlessBrumo />);
  expect(screen.queryByText('Brumo')).toBeNull();
  turn('active');
  turn('background');
  screen.getByText('Brumo');
});
