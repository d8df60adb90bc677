import { NO_CONNECTION, PlatformFailure } from '@/platform/failure';
import { lazyLoad } from '@/platform/lazyLoad';
import { retryRead } from '@/platform/retryRead';
import { retryStorage } from '@/platform/retryStorage';
import { retryBriefly, retryUntilResponse } from './retries';

const noResponse = new PlatformFailure(NO_CONNECTION, 'no response');
const refusal = new Error('refused');

test.each([
  ['a request behind a button', retryBriefly, noResponse, [0, 0.5, 1.5, 3.5, 7.5]],
  ['a request behind a button, refused,', retryBriefly, refusal, [0]],
  [
    'a request in the background',
    retryUntilResponse,
    noResponse,
    [0, 0.5, 1.5, 3.5, 7.5, 15.5, 31.5, 63.5, 123.5],
  ],
  ['a request in the background, refused,', retryUntilResponse, refusal, [0]],
  ['a read', retryRead, noResponse, [0, 0.5, 2.5]],
  ['a part of the code', (load: () => Promise<never>) => lazyLoad(load)(), noResponse, [0, 0.5, 2.5, 7.5]],
  ["the device's storage", retryStorage, refusal, [0, 0.05, 0.15, 0.35, 0.75, 1.55]],
])('%s that always fails is tried after these seconds', async (_, retry, error, seconds) => {
  const start = Date.now();
  const tries: number[] = [];
  const work = async (): Promise<never> => {
    tries.push((Date.now() - start) / 1_000);
    throw error;
  };
  retry(work).catch(() => {});
  await jest.advanceTimersByTimeAsync(150_000);
  expect(tries).toEqual(seconds);
});
