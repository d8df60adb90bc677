import { authPersistence } from './authPersistence';
import { secureStore } from './secureStore';

jest.mock('firebase/auth', () => ({ getReactNativePersistence: (storage: object) => storage }));

const storage = authPersistence as unknown as Pick<Storage, 'getItem' | 'setItem'>;

test("the secure store accepts the names of Firebase's entries", async () => {
  await expect(storage.setItem('firebase:authUser:AIza-key:[DEFAULT]', '{}')).resolves.not.toThrow();
});

test('an entry that the phone cannot decrypt does not keep the rider from signing in', async () => {
  jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('Could not decrypt the value'));
  expect(await storage.getItem('firebase:authUser:AIza-key:[DEFAULT]')).toBeNull();
});
