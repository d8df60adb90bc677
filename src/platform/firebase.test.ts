/** @localServices */
import { Socket } from 'node:net';
import { localServices } from '../../test/localServices';
import { until } from '../../test/until';
import {
  type AuthUser,
  getCurrentUser,
  onAuthChange,
  signInWithCustomToken,
  signOut,
} from './authentication';
import {
  type DocumentChanges,
  deleteDocument,
  fetchDocuments,
  subscribeToDocuments,
} from './documentDatabase';
import { type DatabaseSnapshot, databasePath, realtimeDatabase } from './realtimeDatabase';

const { services } = localServices;
const unexpected = (error: Error) => {
  throw error;
};
let rider: string;

beforeAll(async () => {
  const { id, session } = await localServices.signUp('ada');
  rider = id;
  await signInWithCustomToken(session.firebaseToken ?? '');
});

describe('Realtime Database', () => {
  const NOTHING: DatabaseSnapshot = { exists: false, key: null, value: null, children: [] };

  test.each<string | undefined>([undefined, '', 'a/b', 'a.b', '..', '#', '$x', '[x]'])(
    'an id like %p leads nowhere',
    async (id) => {
      const path = databasePath('clubs', 'directory', id);
      expect(await realtimeDatabase.readOnce(path)).toEqual(NOTHING);
      expect(await new Promise((done) => realtimeDatabase.subscribe(path, {}, done, unexpected))).toEqual(
        NOTHING,
      );
      await expect(realtimeDatabase.set(path, 1)).rejects.toThrow('no such place');
    },
  );

  test('a list comes in the requested order and size, until it is unsubscribed', async () => {
    const place = `/clubs/members/club`;
    services.database.set(place, { a: { at: 3 }, b: { at: 1 }, c: { at: 2 } });
    const seen: DatabaseSnapshot[] = [];
    const unsubscribe = realtimeDatabase.subscribe(
      databasePath('clubs', 'members', 'club'),
      { orderByChild: 'at', last: 2 },
      (snapshot) => seen.push(snapshot),
      unexpected,
    );
    await until(() => seen.length === 1);
    services.database.set(`${place}/d`, { at: 4 });
    await until(() => seen.length === 2);
    unsubscribe();
    services.database.set(place, null);
    expect(await realtimeDatabase.readOnce(databasePath('clubs', 'members', 'club'))).toMatchObject({
      exists: false,
      key: 'club',
    });

    expect(seen.map(({ children }) => children.map(({ key }) => key))).toEqual([
      ['c', 'a'],
      ['a', 'd'],
    ]);
    expect(seen[1]).toMatchObject({ exists: true, key: 'club', value: { a: { at: 3 }, d: { at: 4 } } });
  });

  test('reconnecting replaces a connection that has died unnoticed', async () => {
    const path = databasePath('clubs', 'members', 'tunnel');
    const seen: unknown[] = [];
    const unsubscribe = realtimeDatabase.subscribe(path, {}, ({ value }) => seen.push(value), unexpected);
    await until(() => seen.length === 1);

    const { _getActiveHandles: handles } = process as unknown as { _getActiveHandles(): unknown[] };
    const sockets = handles().filter((handle) => handle instanceof Socket);
    for (const socket of sockets) socket.pause();
    services.database.set('/clubs/members/tunnel', 'light');
    await realtimeDatabase.reconnect();
    await until(() => seen.at(-1) === 'light');
    for (const socket of sockets) socket.resume();
    unsubscribe();
  });
});

test('documents are queried, subscribed to and deleted', async () => {
  const collection = `channels/${rider}/messages`;
  const write = (id: string, at: number, isSeen = false) =>
    services.documents.set(`${collection}/${id}`, { at, isSeen });
  write('old', 1);
  write('seen', 2, true);
  write('new', 3);
  const unseen = { collection, equal: { isSeen: false }, laterThan: { at: 1 } };
  expect(await fetchDocuments(unseen)).toEqual([{ id: 'new', data: { at: 3, isSeen: false } }]);

  const seen: DocumentChanges[] = [];
  const unsubscribe = subscribeToDocuments(
    { collection, newestBy: 'at', limit: 2 },
    (changes) => seen.push(changes),
    unexpected,
  );
  await until(() => seen.at(-1)?.documents.length === 2);
  await deleteDocument(collection, 'new');
  await until(() => seen.at(-1)?.documents.at(-1)?.id === 'old');
  unsubscribe();
  expect(
    seen.flatMap(({ changes }) => changes.map(({ type, document }) => `${type} ${document.id}`)),
  ).toEqual(['added new', 'added seen', 'removed new', 'added old']);
  const unchanged = seen.flatMap(({ documents }) => documents.filter(({ id }) => id === 'seen'));
  expect(new Set(unchanged).size).toBe(1);
});

test('a sign-out ends all subscriptions, and is reported', async () => {
  const users: (AuthUser | null)[] = [];
  onAuthChange((user) => users.push(user && { uid: user.uid }));
  const [onRoles, onMessages] = [jest.fn(), jest.fn()];
  const messages = { collection: `channels/${rider}/messages` };
  const ended = [
    new Promise((done) => realtimeDatabase.subscribe(databasePath('clubs', 'roles'), {}, onRoles, done)),
    new Promise((done) => subscribeToDocuments(messages, onMessages, done)),
  ];
  await until(() => {
    for (const listener of [onRoles, onMessages]) expect(listener).toHaveBeenCalled();
  });
  await signOut();
  expect(await Promise.all(ended)).toEqual([expect.any(Error), expect.any(Error)]);
  expect(users).toEqual([{ uid: rider }, null]);
  expect(getCurrentUser()).toBeNull();
});
