import { type AuthUser, authReady, onAuthChange } from './authentication';

const mockLine = { isLost: true };
jest.mock('./firebaseAuth', () => {
  if (mockLine.isLost) throw new Error('The package was not loaded');
  const onAuthStateChanged = (tell: (user: AuthUser) => void) => {
    tell({ uid: 'ada' });
    return () => {};
  };
  return { auth: { authStateReady: async () => {}, onAuthStateChanged } };
});

test('a rider whose browser lost the package at the start goes on, and is found once it is there', async () => {
  const found = jest.fn();
  onAuthChange(found);
  const ready = authReady();
  await jest.advanceTimersByTimeAsync(10_000);
  await ready;
  expect(found).not.toHaveBeenCalled();
  mockLine.isLost = false;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(found.mock.calls).toEqual([[{ uid: 'ada' }]]);
});
