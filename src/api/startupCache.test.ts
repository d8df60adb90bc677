import { logger } from '@/core/logger';
import { connectSession } from './sessionConnection';
import { startupCache } from './startupCache';

let rider = 'ada';
connectSession({ getRiderId: () => rider, getAccessToken: () => '', refreshAccessToken: async () => null });

test('what can wait runs after the start-up, in order, even if one of the callbacks fails', async () => {
  const failed = jest.spyOn(logger, 'error').mockReturnValue();
  const ran: string[] = [];
  startupCache.registerForAfterStartup(() => {
    throw new Error('no luck');
  });
  void startupCache.startup();

  await jest.advanceTimersByTimeAsync(2_000);
  startupCache.registerForAfterStartup(() => ran.push('registered at 2 s'));
  for (const other of ['bob', '']) {
    rider = other;
    startupCache.registerForAfterStartup(() => ran.push(`registered for "${other}", who has signed out`));
  }
  rider = 'ada';
  await jest.advanceTimersByTimeAsync(4_499);
  expect(ran).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(ran).toEqual(['registered at 2 s']);

  await jest.advanceTimersByTimeAsync(3_500);
  startupCache.registerForAfterStartup(() => ran.push('registered at 10 s'));
  expect(ran).toEqual(['registered at 2 s', 'registered at 10 s']);
  expect(failed).toHaveBeenCalledTimes(1);

  rider = '';
  startupCache.registerForAfterStartup(() => ran.push('registered after a refused session'));
  expect(ran).toHaveLength(2);
});
