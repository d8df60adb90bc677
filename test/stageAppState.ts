import { act } from '@testing-library/react-native';
import { type ApplicationState, appState } from '@/platform/appState';

/** Mocks the application's state (active, background). Returns the function that changes it. */
export function stageAppState(state: ApplicationState = 'active'): (next: ApplicationState) => void {
  let now = state;
  const listeners = new Set<(state: ApplicationState) => void>();
  jest.spyOn(appState, 'current').mockImplementation(() => now);
  jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  return (next) =>
    act(() => {
      now = next;
      for (const listener of listeners) listener(next);
    });
}
