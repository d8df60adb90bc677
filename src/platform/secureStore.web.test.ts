/** The browser's localStorage, which survives a reload and is readable by every script of the page. */
let disk: Map<string, string>;

beforeEach(() => {
  disk = new Map();
  const storage = {
    getItem: (key: string) => disk.get(key) ?? null,
    setItem: (key: string, text: string) => void disk.set(key, text),
    removeItem: (key: string) => void disk.delete(key),
  };
  Object.defineProperty(globalThis, 'localStorage', { value: storage, configurable: true });
});

function openPage() {
  jest.resetModules();
  return (require('./secureStore.web') as typeof import('./secureStore')).secureStore;
}

test('a reload keeps the session and forgets the remembered password', async () => {
  const before = openPage();
  await before.set('session.accessToken', 'token');
  await before.set('credentials', 'a-password');
  expect(await before.get('credentials')).toBe('a-password');
  expect([...disk.values()]).toEqual(['token']);

  const after = openPage();
  expect(await after.get('session.accessToken')).toBe('token');
  expect(await after.get('credentials')).toBeNull();

  await after.remove('session.accessToken');
  expect(await after.get('session.accessToken')).toBeNull();
  expect(disk.size).toBe(0);
});
