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

const countProviders = () => screen.UNSAFE_queryAllByType(KeyboardProvider).length;

const onMount = jest.fn();
function Page() {
  useEffect(onMount, []);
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

it('loads with the first form, which is rendered at once, and mounts nothing else again', () => {
  render(screenWith([]));
  expect(countProviders()).toBe(0);
  screen.rerender(screenWith(['Login', 'Search']));
  screen.getByText('Login');
  screen.getByText('Search');
  expect(countProviders()).toBe(1);
  expect(onMount).toHaveBeenCalledTimes(1);
});

it('loads by itself after a while, so that the first form need not wait', () => {
  render(screenWith([]));
  act(() => jest.advanceTimersByTime(2_000));
  expect(countProviders()).toBe(1);
});
