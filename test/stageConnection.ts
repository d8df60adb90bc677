import { act } from '@testing-library/react-native';
import { reachability } from '@/api/reachability';
import { networkState } from '@/platform/networkState';

/** Gives what takes the device's connection away, and brings it back, for whoever begins to listen from now on. */
export function stageConnection(): (isConnected: boolean) => void {
  const listeners = new Set<(isConnected: boolean) => void>();
  let now = true;
  jest.spyOn(networkState, 'fetch').mockImplementation(async () => now);
  jest.spyOn(networkState, 'listen').mockImplementation((listener) => {
    listeners.add(listener);
    listener(now);
    return () => void listeners.delete(listener);
  });
  return (isConnected) => {
    now = isConnected;
    act(() => {
      for (const listener of listeners) listener(isConnected);
      // It listens from the application's start on.
      reachability.connect(isConnected);
    });
  };
}
