import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { KeyboardAvoidingView } from './KeyboardAvoidingView';
import { LazyKeyboardProvider } from './lazyKeyboardProvider';

jest.mock('react-native-keyboard-controller', () => ({
  ...jest.requireActual('react-native-keyboard-controller/jest'),
  KeyboardContext: jest.requireActual<typeof import('react')>('react').createContext(undefined),
}));

const countWatches = () => screen.UNSAFE_queryAllByType(KeyboardProvider).length;

const arrive = jest.fn();
function Page() {
  useEffect(arrive, []);
  return null;
}

const screenWith = (forms: readonly string[]) => (
  <LazyKeyboardProvider>
    <Page />
    {forms.map((form) => (
      <KeyboardAvoidingView key={form}>
        <Text>{form}</Text>
      </KeyboardAvoidingView>
    ))}
  </LazyKeyboardProvider>
);

it('begins with the first form, which is there at once, and leaves what stands as it is', () => {
  render(screenWith([]));
  expect(countWatches()).toBe(0);
  screen.rerender(screenWith(['Login', 'Search']));
  screen.getByText('Login');
  screen.getByText('Search');
  expect(countWatches()).toBe(1);
  expect(arrive).toHaveBeenCalledTimes(1);
});

it('begins by itself after a while, so that the first form need not wait', () => {
  render(screenWith([]));
  act(() => jest.advanceTimersByTime(2_000));
  expect(countWatches()).toBe(1);
});
