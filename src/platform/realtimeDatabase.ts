import type { Database, DatabaseReference, DataSnapshot, Query } from 'firebase/database';
import { authReady } from './authentication';
import { afterFirstContent } from './firstContent';
import { lazyLoad, listenWhenLoaded } from './lazyLoad';
import { networkState } from './networkState';

/** What is at a place of the Realtime Database, at one moment. */
export interface DatabaseSnapshot {
  readonly exists: boolean;
  /** The last part of the path. */
  readonly key: string | null;
  readonly value: unknown;
  /** What lies directly below, in the order that was asked for. A record's own order knows nothing of it. */
  readonly children: readonly { readonly key: string; readonly value: unknown }[];
}

export interface DatabaseQuery {
  readonly orderByChild?: string;
  /** Only what has this value in the child that gives the order. */
  readonly equalTo?: string | number | boolean;
  /** How many at most, from the beginning or from the end of the order. */
  readonly first?: number;
  readonly last?: number;
}

type Connected = typeof import('firebase/database') & { readonly database: Database };

/** The first tab stands before it needs the SDK. */
const connect = lazyLoad(async (): Promise<Connected> => {
  await afterFirstContent();
  const [sdk, { firebaseApp, localFirebase }] = await Promise.all([
    import('firebase/database'),
    import('./firebase'),
    // It would ask in nobody's name.
    authReady(),
  ]);
  // Else the SDK remembers a failed connection and tries to go on by other means, which the local services lack.
  if (localFirebase) sdk.forceWebSockets();
  const database = sdk.getDatabase(firebaseApp);
  if (localFirebase) sdk.connectDatabaseEmulator(database, localFirebase.hostname, localFirebase.port);
  // After long without a connection the SDK waits for minutes between two tries, and phones don't tell it of a new one.
  networkState.listen((isConnected) => {
    if (isConnected) sdk.goOnline(database);
  });
  return { ...sdk, database };
});

/**
 * The path of a record. `null` when a part of it cannot be a key: an id from outside that is missing or that
 * would lead to another place. Nothing is ever found there.
 */
export function databasePath(...keys: readonly (string | null | undefined)[]): string | null {
  return keys.every((key) => key && !/[/.#$[\]]/.test(key)) ? `/${keys.join('/')}` : null;
}

export const realtimeDatabase = {
  async set(path: string | null, value: unknown): Promise<void> {
    if (path === null) throw new Error('There is no such place in the Realtime Database');
    const { database, ref, set } = await connect();
    await set(ref(database, path), value);
  },

  async readOnce(path: string | null, asked: DatabaseQuery = {}): Promise<DatabaseSnapshot> {
    if (path === null) return NOTHING;
    const sdk = await connect();
    return read(await sdk.get(narrow(sdk, sdk.ref(sdk.database, path), asked)));
  },

  /** Tries at once to reach the database, if there is no connection to it. */
  async reconnect(): Promise<void> {
    const { goOnline, database } = await connect();
    goOnline(database);
  },

  /** Tells what is at a place now and after each change, until the function that it returns is called. */
  listen(
    path: string | null,
    asked: DatabaseQuery,
    onChange: (snapshot: DatabaseSnapshot) => void,
    onFailure: (error: Error) => void,
  ): () => void {
    if (path !== null) {
      const listen = (sdk: Connected) =>
        sdk.onValue(
          narrow(sdk, sdk.ref(sdk.database, path), asked),
          (found) => onChange(read(found)),
          onFailure,
        );
      return listenWhenLoaded(connect, listen);
    }
    const answer = setTimeout(() => onChange(NOTHING));
    return () => clearTimeout(answer);
  },
};

const NOTHING: DatabaseSnapshot = { exists: false, key: null, value: null, children: [] };

function narrow(sdk: Connected, place: DatabaseReference, asked: DatabaseQuery): Query {
  return sdk.query(
    place,
    ...(asked.orderByChild === undefined ? [] : [sdk.orderByChild(asked.orderByChild)]),
    ...(asked.equalTo === undefined ? [] : [sdk.equalTo(asked.equalTo)]),
    ...(asked.first === undefined ? [] : [sdk.limitToFirst(asked.first)]),
    ...(asked.last === undefined ? [] : [sdk.limitToLast(asked.last)]),
  );
}

function read(found: DataSnapshot): DatabaseSnapshot {
  const value: unknown = found.val();
  const children: { key: string; value: unknown }[] = [];
  found.forEach((child) => {
    children.push({ key: child.key, value: (value as Record<string, unknown>)[child.key] });
  });
  return { exists: found.exists(), key: found.key, value, children };
}
