import { act } from '@testing-library/react-native';
import { reachability } from '@/api/reachability';
import { networkState } from '@/platform/networkState';

/**
 * Mocks the device's connection, for listeners that are added from now on. Returns the function that cuts or restores
 * it.
 */
export function stageConnection(): (isConnected: boolean) => void {
  const listeners = new Set<(isConnected: boolean) => void>();
  let now = true;
  jest.spyOn(networkState, 'fetch').mockImplementation(async () => now);
  jest.spyOn(networkState, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener);
    listener(now);
    return () => void listeners.delete(listener);
  });
  return (isConnected) => {
    now = isConnected;
    act(() => {
      for (const listener of listeners) listener(isConnected);
      // `reachability` has listened since the application's start, so it has to be told.
      reachability.connect(isConnected);
    });
  };
}
