import { createBrumoStore } from '@/appStore';
import { branch } from '@/platform/branch';
import { getStoredCredentials, storeCredentials } from '@/store/auth/credentials';
import { receiveDeepLinks } from './receiveDeepLinks';

async function start() {
  jest.spyOn(branch, 'subscribe').mockReturnValue(() => {});
  const stop = receiveDeepLinks(createBrumoStore().store);
  await jest.advanceTimersByTimeAsync(100);
  stop();
}

test('only the first start after an installation deletes the password that an iPhone has kept', async () => {
  const credentials = { email: 'ada@example.com', password: 'ada-rides' };
  await storeCredentials(credentials);
  await start();
  await expect(getStoredCredentials()).rejects.toThrow();
  await storeCredentials(credentials);
  await start();
  expect(await getStoredCredentials()).toEqual(credentials);
});
