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
  const seen: number[] = [];
  const see = async () => {
    await jest.advanceTimersByTimeAsync(0);
    seen.push(watches);
  };
  const setState = mockAppState();
  const end = watchPosition(
    () => {},
    () => {},
  );
  await see();
  for (const state of ['inactive', 'background', 'inactive', 'active'] as const) {
    setState(state);
    await see();
  }
  end();
  await see();
  setState('active');
  await see();
  expect(seen).toEqual([1, 1, 0, 1, 1, 0, 0]);
});
