jest.mock('firebase/auth', () => ({ getReactNativePersistence: (storage: object) => storage }));

test("the secure store accepts the names of Firebase's entries", async () => {
  const { authPersistence } = require('./authPersistence') as { authPersistence: unknown };
  const storage = authPersistence as Pick<Storage, 'setItem'>;
  await expect(storage.setItem('firebase:authUser:AIza-key:[DEFAULT]', '{}')).resolves.not.toThrow();
});
