import { authPersistence } from './authPersistence';
import { secureStore } from './secureStore';

jest.mock('firebase/auth', () => ({ getReactNativePersistence: (storage: object) => storage }));

const ENTRY = 'firebase:authUser:AIza-key:[DEFAULT]';
const storage = authPersistence as unknown as Pick<Storage, 'getItem' | 'setItem'>;

test("the secure store accepts the names of Firebase's entries", async () => {
  await storage.setItem(ENTRY, '{}');
  expect(await storage.getItem(ENTRY)).toBe('{}');
});

test('a phone that cannot store or decrypt the session does not keep the rider from signing in', async () => {
  jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('Could not write a value'));
  jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('Could not decrypt the value'));
  const storing = storage.setItem(ENTRY, '{}');
  await jest.advanceTimersByTimeAsync(10_000);
  await storing;
  expect(await storage.getItem(ENTRY)).toBeNull();
});
