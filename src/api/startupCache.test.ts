import { logger } from '@/core/logger';
import { connectSession } from './sessionConnection';
import { startupCache } from './startupCache';

let rider = 'ada';
connectSession({ getRider: () => rider, getAccessToken: () => '', renewAccessToken: async () => null });

test('what can wait begins once the start-up is over, in order, whatever becomes of the others', async () => {
  const failed = jest.spyOn(logger, 'error').mockReturnValue();
  const begun: string[] = [];
  startupCache.registerForAfterStartup(() => {
    throw new Error('no luck');
  });
  void startupCache.startup();

  await jest.advanceTimersByTimeAsync(2_000);
  startupCache.registerForAfterStartup(() => begun.push('asked at 2 s'));
  for (const other of ['bob', '']) {
    rider = other;
    startupCache.registerForAfterStartup(() => begun.push(`asked for "${other}", who has left`));
  }
  rider = 'ada';
  await jest.advanceTimersByTimeAsync(4_499);
  expect(begun).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(begun).toEqual(['asked at 2 s']);

  await jest.advanceTimersByTimeAsync(3_500);
  startupCache.registerForAfterStartup(() => begun.push('asked at 10 s'));
  expect(begun).toEqual(['asked at 2 s', 'asked at 10 s']);
  expect(failed).toHaveBeenCalledTimes(1);

  rider = '';
  startupCache.registerForAfterStartup(() => begun.push('asked after a refused session'));
  expect(begun).toHaveLength(2);
});
