import { act } from '@testing-library/react-native';
import { type ApplicationState, appState } from '@/platform/appState';
import { createListeners } from '@/platform/listeners';

/** Mocks the application's state (active, background). Returns the function that changes it. */
export function mockAppState(state: ApplicationState = 'active'): (next: ApplicationState) => void {
  let current = state;
  const listeners = createListeners<[state: ApplicationState]>();
  jest.spyOn(appState, 'current').mockImplementation(() => current);
  jest.spyOn(appState, 'subscribe').mockImplementation(listeners.subscribe);
  return (next) =>
    act(() => {
      current = next;
      listeners.notify(next);
    });
}
