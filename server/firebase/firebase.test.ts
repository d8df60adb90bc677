/*
 * Runs the Firebase SDK against the real services over local connections, to show that both sides
 * understand each other. `start` launches the services, `connect` builds a separate SDK app that
 * plays a phone, and `signIn` joins the two for a rider. Most tests share one `host`, whose data
 * stays from test to test, so they keep to riders and paths that don't disturb each other. Tests
 * often act on one side, through the SDK or `host.services`, and check the effect on the other,
 * with `waitUntil` bridging the delay.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { deleteApp, getApps, initializeApp, setLogLevel } from 'firebase/app';
import {
  connectAuthEmulator,
  getAuth,
  signInWithCustomToken,
  signOut,
  type User,
  updateEmail,
} from 'firebase/auth';
import {
  connectDatabaseEmulator,
  equalTo,
  get,
  getDatabase,
  limitToLast,
  onValue,
  orderByChild,
  query,
  ref,
  set,
} from 'firebase/database';
import * as firestore from 'firebase/firestore';
import { connectFunctionsEmulator, getFunctions, httpsCallable } from 'firebase/functions';
import { WebSocket } from 'ws';
import { IDP } from '../../src/model/community';
import { Tokens } from '../core/tokens';
import { type RunningServices, startServices } from '../services';

// The SDK's Node build of Firestore uses another protocol than phones and pages.
jest.mock('firebase/firestore', () =>
  jest.requireActual('../../node_modules/@firebase/firestore/dist/index.cjs.js'),
);

/**
 * Has to equal the project id that the services run with: function calls are routed by it, and the
 * full names of documents contain it.
 */
const PROJECT = 'brumo-local';

let host: Host;
beforeAll(async () => {
  // Comes before any app is created, so that timers which the SDK starts later go through the
  // replaced functions.
  unrefTimers();
  setLogLevel('silent');
  host = await start();
});
afterAll(async () => {
  // Covers the apps of every test, since the SDK keeps one global list. They go before the host,
  // so that they don't try to reconnect to a closed server.
  await Promise.all(getApps().map(deleteApp));
  await host.close();
});

describe('Authentication', () => {
  test('accepts only custom tokens that the services signed', async () => {
    const { auth } = await host.signIn('ann');
    // Right in kind and form but signed with another key. The list below adds a token with the
    // right key but the wrong kind, and a text that is no token.
    const forged = new Tokens(() => 'another key', Date.now).make('custom', 'bob', 60);
    for (const token of [forged, host.services.tokens.make('access', 'bob', 60), 'rubbish'])
      await expect(signInWithCustomToken(auth, token)).rejects.toMatchObject({
        code: 'auth/invalid-custom-token',
      });
    // A failed sign-in must leave the earlier one in place.
    expect(auth.currentUser?.uid).toBe('ann');
  });

  test('knows the e-mail address that a rider was given, also after a refresh', async () => {
    const { user } = await host.signIn('ann');
    await expect(updateEmail(user, 'nowhere')).rejects.toMatchObject({ code: 'auth/invalid-email' });
    await updateEmail(user, 'ann@example.org');
    // The forced refresh and the reload fetch the account from the services again, so the check
    // doesn't rest on what the SDK remembered from `updateEmail`.
    await user.getIdToken(true);
    await user.reload();
    expect(user.email).toBe('ann@example.org');
  });
});

test('keeps riders signed in and their data over a restart', async () => {
  // A folder of its own makes the services store their data, which the second start then reads.
  const folder = mkdtempSync(join(tmpdir(), 'firebase-'));
  const first = await start(folder);
  const { user, database } = await first.signIn('ann');
  await set(ref(database, 'users/ann/config'), { instanceId: 'token' });
  first.services.documents.set('channels/ann/messages/m', { createdAt: 1, payload: { postId: 'p' } });
  await first.close();
  // Node's fetch takes a moment to notice a closed connection.
  await wait(20);

  // The same port again, because the SDK app is still set up for it. No new sign-in follows: the
  // refresh works only if the second run accepts what the first one issued.
  const second = await start(folder, first.port);
  await user.getIdToken(true);
  await user.reload();
  expect((await get(ref(database, 'users/ann/config/instanceId'))).val()).toBe('token');
  // Read without the SDK, which shows that numbers and nested maps come back from storage in their
  // old form.
  expect(second.services.documents.list('channels/ann/messages')).toEqual([
    ['m', { createdAt: 1, payload: { postId: 'p' } }],
  ]);
  await second.close();
  rmSync(folder, { recursive: true });
});

describe('access', () => {
  const { collection, deleteDoc, doc, getDocs, setDoc } = firestore;
  // `read` and `write` only build an attempt; it runs later, with the phone that the test signs
  // in.
  const read = (path: string) => (phone: Phone) => get(ref(phone.database, path));
  const write = (path: string) => (phone: Phone) => set(ref(phone.database, path), 1);

  // Every row is tried by the rider "cid" on a newly connected phone. Where the outcome is "may",
  // the data needn't exist: reading an empty place or deleting a missing message succeeds as well.
  test.each<['may' | 'may not', what: string, attempt: (phone: Phone) => Promise<unknown>]>([
    ['may', 'read a club', read('clubs/directory/c')],
    ['may not', 'write a club', write('clubs/directory/c')],
    ['may not', 'read all clubs', read('clubs/directory')],
    ['may', 'read who is in a club', read('clubs/members/c')],
    ['may not', 'read who wants to be in it', read('clubs/pending/c')],
    ['may not', "read another's place in it", read('clubs/user-roles/c/ann')],
    ['may', 'write below their own place', write('users/cid/config/instanceId')],
    ['may not', "write below another's place", write('users/ann/config/instanceId')],
    ['may not', 'read the place of a rider whose id begins like theirs', read('users/cid2')],
    ['may not', 'read all riders', read('users')],
    ['may', 'read their chats', read('chats/rooms/cid')],
    ['may not', "read another's chats", read('chats/conversations/ann/cid')],
    [
      'may',
      'read their messages',
      ({ documents }) => getDocs(collection(documents, 'channels/cid/messages')),
    ],
    ['may', 'delete a message', ({ documents }) => deleteDoc(doc(documents, 'channels/cid/messages/m'))],
    [
      'may not',
      'write a message',
      ({ documents }) => setDoc(doc(documents, 'channels/cid/messages/m'), { a: 1 }),
    ],
    [
      'may not',
      "read another's messages",
      ({ documents }) => getDocs(collection(documents, 'channels/ann/messages')),
    ],
    [
      'may not',
      'read all messages at once',
      ({ documents }) => getDocs(firestore.collectionGroup(documents, 'messages')),
    ],
  ])('a rider %s %s', async (expected, _, attempt) => {
    // Turns the outcome into the word in the table. An error that isn't a refusal is passed on as
    // it is, so a lost connection can't count as "may not" and the failed comparison shows its
    // cause.
    const outcome = await attempt(await host.signIn('cid')).then(
      () => 'may',
      (error: Error) => (/permission.denied|cannot do this/i.test(String(error)) ? 'may not' : error),
    );
    expect(outcome).toBe(expected);
  });

  test('to the members that a club hides ends with the membership', async () => {
    const { database } = host.services;
    // A club with a private list shows its members to members only, so the role in the next line
    // is what lets "cid" read it.
    database.set('/clubs/directory/hidden', { isListPrivate: true });
    database.set('/clubs/user-roles/hidden/cid', { role: 'member' });
    const phone = await host.signIn('cid');
    const members = ref(phone.database, 'clubs/members/hidden');
    // The third argument of `onValue` is called when the server ends the listener, which is the
    // event this test waits for.
    const ended = new Promise<Error>((end) => onValue(members, () => {}, end));
    // Proves that reading works before the ban; otherwise a refusal from the start would pass for
    // the end of access.
    await get(members);
    // `set` replaces the whole entry, so the role is gone as well. The rider does nothing here:
    // the services must check a running listener again when the data behind its permission
    // changes.
    database.set('/clubs/user-roles/hidden/cid', { bannedStatus: 'banned' });
    expect(await ended).toMatchObject({ code: 'PERMISSION_DENIED' });
  });

  test('ends with the sign-out', async () => {
    const phone = await host.signIn('cid');
    const ended = new Promise<Error>((end) => onValue(ref(phone.database, 'clubs/roles'), () => {}, end));
    await signOut(phone.auth);
    expect(await ended).toMatchObject({ code: 'PERMISSION_DENIED' });
    // The open listener has ended, and a new read on the same connection must be refused too.
    await expect(read('clubs/roles')(phone)).rejects.toThrow('Permission denied');
  });
});

describe('Realtime Database', () => {
  test('notifies listeners once of a transaction, and not of changes outside their query', async () => {
    const { state, database } = host.services;
    const phone = await host.signIn('ann');
    // By `at`, the two newest are "a" with 2 and "b" with 3, in ascending order; "old" with 1 lies
    // outside the window.
    database.set('/chats/rooms/ann', { old: { at: 1 }, b: { at: 3 }, a: { at: 2 }, none: {} });
    const seen: string[][] = [];
    const newest = query(ref(phone.database, 'chats/rooms/ann'), orderByChild('at'), limitToLast(2));
    onValue(newest, (snapshot) => {
      const keys: string[] = [];
      // `forEach` stops when its callback returns true, so `void` discards the count that `push`
      // returns.
      snapshot.forEach((child) => void keys.push(child.key));
      seen.push(keys);
    });
    // The first snapshot has to arrive before the data changes, or the changes could be merged
    // into it.
    await waitUntil(() => seen.length === 1);

    // Neither this change nor the rolled back one below may produce a snapshot. With `at` 9,
    // "never" would have been the newest child.
    database.set('/chats/rooms/ann/old/text', 'not in the window');
    expect(() =>
      state.transaction(() => {
        database.set('/chats/rooms/ann/never', { at: 9 });
        throw new Error('rolled back');
      }),
    ).toThrow('rolled back');
    // Adds "c" with 4 and "d" with 5 and removes "a", so the window moves to "c" and "d".
    // Notifying after the first step would show "b" and "c" in between, and the exact comparison
    // of `seen` would fail.
    state.transaction(() => {
      database.set('/chats/rooms/ann/c', { at: 4 });
      // The key "d/at" is a path below the updated place, and null removes a child.
      database.update('/chats/rooms/ann', { 'd/at': 5, a: null });
    });
    await waitUntil(() => seen.length === 2);
    expect(seen).toEqual([
      ['a', 'b'],
      ['c', 'd'],
    ]);
  });

  test('finds children by a value and orders them as the SDK does', async () => {
    const { database } = await host.signIn('ann');
    const place = ref(database, 'users/ann/rides');
    // "c" has another value and "d" is a text without a child `by`, so neither may be found. The
    // expected list has keys that look like integers first, by number, so 9 precedes 10.
    await set(place, { b: { by: 'x' }, 10: { by: 'x' }, 9: { by: 'x' }, c: { by: 'y' }, d: 'x' });
    const found = await get(query(place, orderByChild('by'), equalTo('x')));
    expect(Object.keys(found.val())).toEqual(['9', '10', 'b']);
  });

  test('accepts long texts', async () => {
    const { database } = await host.signIn('ann');
    // Long enough for the SDK to split the message into several WebSocket frames. The characters
    // outside ASCII make lengths in characters and in bytes differ, so mixing the two up would
    // show.
    const post = { long: 'Ä🏍️'.repeat(20_000), tags: ['a', 'b'] };
    await set(ref(database, 'users/ann/post'), post);
    // Checks the way in, from the SDK to the services; the next line checks the way back.
    expect(host.services.database.get('/users/ann/post')).toEqual(post);
    expect((await get(ref(database, 'users/ann/post'))).val()).toEqual(post);
  });

  test('refuses keys that would change the path', () => {
    // An empty segment or one of these characters must fail at once. Below, a slash inside a key
    // counts as well, since it would turn one child into two levels.
    for (const path of ['/clubs//x', '/clubs/a.b', '/clubs/$a', '/clubs/[a]', '/clubs/#'])
      expect(() => host.services.database.set(path, 1)).toThrow('invalid_key');
    expect(() => host.services.database.set('/clubs', { 'a/b': 1 })).toThrow('invalid_key');
  });
});

describe('Firestore', () => {
  const { collection, deleteDoc, doc, limit, onSnapshot, orderBy, where } = firestore;

  test('updates a query when documents are added, changed and removed', async () => {
    const { documents } = await host.signIn('dee');
    const place = 'channels/dee/messages';
    const write = (id: string, createdAt: number, more = {}) =>
      host.services.documents.set(`${place}/${id}`, { createdAt, isSeen: false, ...more });
    // Of these, the query below leaves out "m1", whose `createdAt` isn't above 1, and "seen",
    // which would be the newest but has `isSeen` set. With a limit of 2, "m4" and "m3" remain.
    for (const at of [1, 2, 3, 4]) write(`m${at}`, at);
    write('seen', 5, { isSeen: true });

    let changes: string[] = [];
    const newest = firestore.query(
      collection(documents, place),
      where('isSeen', '==', false),
      where('createdAt', '>', 1),
      orderBy('createdAt', 'desc'),
      limit(2),
    );
    onSnapshot(newest, (snapshot) => {
      for (const { type, doc: changed } of snapshot.docChanges()) changes.push(`${type} ${changed.id}`);
    });
    // Waits for as many changes as expected, then compares them exactly and in order. Emptying the
    // list lets the next call look at new changes alone.
    const expectChanges = async (...expected: string[]) => {
      await waitUntil(() => changes.length >= expected.length);
      expect(changes).toEqual(expected);
      changes = [];
    };
    await expectChanges('added m4', 'added m3');
    // "m5" becomes the newest and pushes "m3" out of the limit, although "m3" itself didn't
    // change.
    write('m5', 5, { text: 'Ä🏍️' });
    await expectChanges('removed m3', 'added m5');
    // The fields used for filtering and sorting stay the same, so this must arrive as a
    // modification, not as a removal and an addition.
    write('m5', 5, { text: 'new' });
    await expectChanges('modified m5');
    // Goes through the SDK's write stream, while the changes above came from the services. "m3"
    // moves up into the free place.
    await deleteDoc(doc(documents, `${place}/m5`));
    await expectChanges('removed m5', 'added m3');
    expect(host.services.documents.get(`${place}/m5`)).toBeUndefined();
  });
});

test('functions know their caller', async () => {
  // The link belongs to "ann", so the same call succeeds for her and is refused for "bob". After
  // the sign-out it fails for want of a caller, which is a different error.
  host.services.tables.shortLinks.put('x', { owner: 'ann', host: 'example.com', target: '/a' });
  const [ann, bob] = [await host.signIn('ann'), await host.signIn('bob')];
  const call = ({ functions }: Phone) =>
    httpsCallable(functions, 'updateShortShareUrl')({ shortUrl: 'x', longUrl: 'https://example.com/b' });
  expect((await call(ann)).data).toEqual({ shortUrl: 'x' });
  await expect(call(bob)).rejects.toMatchObject({ code: 'functions/permission-denied' });
  await signOut(ann.auth);
  await expect(call(ann)).rejects.toMatchObject({ code: 'functions/unauthenticated' });
});

test("a push reaches the rider's own pages", async () => {
  const received: string[] = [];
  const open = (token: string) =>
    new Promise((done) => {
      const page = new WebSocket(`ws://127.0.0.1:${host.port}/push?token=${token}`);
      page.on('message', (data) => received.push(`${token} ${data}`));
      // Resolves once the connection is open, so that no push is sent before its pages are there.
      page.on('open', done);
    });
  await Promise.all(['ann-token', 'ann-token', 'bob-token'].map(open));
  // Connects the rider with the pages: a push is addressed to a rider and reaches the pages opened
  // with the token stored here.
  host.services.database.set('/users/ann/config/instanceId', 'ann-token');
  host.services.pushes.send('nobody', { data: { id: '0' } });
  host.services.pushes.send('ann', { data: { id: '1' } });
  await waitUntil(() => received.length === 2);
  // Both pages with Ann's token get the message, the page with the other token gets nothing, and
  // the push to "nobody" leaves no trace.
  expect(received).toEqual(Array(2).fill('ann-token {"data":{"id":"1"}}'));
});

interface Host extends RunningServices {
  readonly port: number;
  signIn(rider: string): Promise<Phone>;
}

type Phone = ReturnType<typeof connect> & { readonly user: User };

async function start(folder: string | null = null, requestedPort = 0): Promise<Host> {
  // Port 0 lets the system choose a free one, so the actual port is read from the URL afterwards.
  const running = await startServices({ port: requestedPort, dataFolder: folder, community: false });
  const port = Number(new URL(running.url).port);
  return {
    ...running,
    port,
    async signIn(rider) {
      const account = { email: `${rider}@example.org`, idp: IDP.BRUMO };
      // The account has to exist before the token is used, as the services ask whether a rider
      // still has one.
      running.services.tables.accounts.put(rider, account);
      const phone = connect(port);
      const { user } = await signInWithCustomToken(
        phone.auth,
        running.services.tokens.make('custom', rider, 60),
      );
      return { ...phone, user };
    },
  };
}

/**
 * Gives every app a name of its own; the SDK would otherwise take two phones for the same app
 * instead of keeping their sign-ins apart.
 */
let phones = 0;

/**
 * The emulator functions redirect the SDK to the local services and have to run before the first
 * request. Firestore is reached on the port after the main one.
 */
function connect(port: number) {
  phones += 1;
  const databaseURL = `https://${PROJECT}.firebaseio.com`;
  const app = initializeApp({ apiKey: 'local', projectId: PROJECT, databaseURL }, `phone ${phones}`);
  const auth = getAuth(app);
  connectAuthEmulator(auth, `http://127.0.0.1:${port}`, { disableWarnings: true });
  const database = getDatabase(app);
  connectDatabaseEmulator(database, '127.0.0.1', port);
  // Node has no XMLHttpRequest.
  const settings = { useFetchStreams: true } as firestore.FirestoreSettings;
  const documents = firestore.initializeFirestore(app, settings);
  firestore.connectFirestoreEmulator(documents, '127.0.0.1', port + 1);
  const functions = getFunctions(app);
  connectFunctionsEmulator(functions, '127.0.0.1', port);
  return { app, auth, database, documents, functions };
}

/** Timers that the SDK leaves running must not delay the end of the run. */
function unrefTimers(): void {
  // The originals are kept here first; the replacements call them and would otherwise call
  // themselves.
  const { setTimeout, setInterval } = globalThis;
  // `unref` returns the timer itself, so callers can still clear it.
  const unref = (start: typeof setTimeout | typeof setInterval) =>
    ((work: () => void, ms?: number, ...more: []) => start(work, ms, ...more).unref()) as typeof start;
  Object.assign(globalThis, { setTimeout: unref(setTimeout), setInterval: unref(setInterval) });
}

/**
 * Has no time limit of its own; a condition that never holds ends with the test runner's timeout.
 * `wait` comes from Node's timer module and not from `globalThis`, so `unrefTimers` doesn't affect
 * it.
 */
async function waitUntil(condition: () => boolean): Promise<void> {
  while (!condition()) await wait(5);
}
