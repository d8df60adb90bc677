import { type AuthUser, authReady, onAuthChange } from './authentication';

const mockConnection = { isLost: true };
jest.mock('./firebaseAuth', () => {
  if (mockConnection.isLost) throw new Error('The package was not loaded');
  const onAuthStateChanged = (listener: (user: AuthUser) => void) => {
    listener({ uid: 'ada' });
    return () => {};
  };
  return { auth: { authStateReady: async () => {}, onAuthStateChanged } };
});

test('a start without the SDK continues, and the user is reported once it is loaded', async () => {
  const listener = jest.fn();
  onAuthChange(listener);
  const ready = authReady();
  await jest.advanceTimersByTimeAsync(10_000);
  await ready;
  expect(listener).not.toHaveBeenCalled();
  mockConnection.isLost = false;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(listener.mock.calls).toEqual([[{ uid: 'ada' }]]);
});
