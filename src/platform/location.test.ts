/*
 * Counts the open position watches while the application changes its state, with a mocked watch
 * that adds one and takes it away on removal.
 */
import * as Location from 'expo-location';
import { mockAppState } from '../../test/mockAppState';
import { watchPosition } from './location';

jest.mock('expo-location', () => ({ Accuracy: {}, watchPositionAsync: jest.fn() }));

test('the position is watched in the foreground only', async () => {
  let watches = 0;
  jest.mocked(Location.watchPositionAsync).mockImplementation(async () => {
    watches += 1;
    return {
      remove() {
        watches -= 1;
      },
    };
  });
  const counts: number[] = [];
  const count = async () => {
    // Lets pending promises settle, since a watch can be removed only once its subscription has
    // arrived.
    await jest.advanceTimersByTimeAsync(0);
    counts.push(watches);
  };
  const setState = mockAppState();
  const stop = watchPosition(
    () => {},
    () => {},
  );
  await count();
  // Only "background" ends the watch; "inactive" keeps or restarts it.
  for (const state of ['inactive', 'background', 'inactive', 'active'] as const) {
    setState(state);
    await count();
  }
  stop();
  await count();
  setState('active');
  await count();
  expect(counts).toEqual([1, 1, 0, 1, 1, 0, 0]);
});
