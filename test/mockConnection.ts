import { act } from '@testing-library/react-native';
import { reachability } from '@/api/reachability';
import { createListeners } from '@/platform/listeners';
import { networkState } from '@/platform/networkState';

/**
 * Mocks the device's connection, for listeners that are added from now on. Returns the function that cuts or restores
 * it.
 */
export function mockConnection(): (isConnected: boolean) => void {
  const listeners = createListeners<[isConnected: boolean]>();
  let isNowConnected = true;
  jest.spyOn(networkState, 'fetch').mockImplementation(async () => isNowConnected);
  jest.spyOn(networkState, 'subscribe').mockImplementation((listener) => {
    listener(isNowConnected);
    return listeners.subscribe(listener);
  });
  return (isConnected) => {
    isNowConnected = isConnected;
    act(() => {
      listeners.notify(isConnected);
      // `reachability` has subscribed before this mock, at the application's start.
      reachability.setConnected(isConnected);
    });
  };
}
