import { mockAppState } from '../../test/mockAppState';
import { retryStorage } from './retryStorage';

test.each([
  ['gives up a storage that goes on failing while the rider waits', 'active', 'failed'],
  ['waits in the background until the rider unlocks their iPhone', 'background', 'read'],
] as const)('%s', async (_, state, outcome) => {
  mockAppState(state);
  let isLocked = true;
  const read = async () => {
    if (isLocked) throw new Error('User interaction is not allowed.');
    return 'read';
  };
  const result = retryStorage(read).catch(() => 'failed');
  await jest.advanceTimersByTimeAsync(600_000);
  isLocked = false;
  await jest.advanceTimersByTimeAsync(1_000);
  expect(await result).toBe(outcome);
});
