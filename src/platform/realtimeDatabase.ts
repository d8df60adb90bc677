import {
  connectDatabaseEmulator,
  type DatabaseReference,
  type DataSnapshot,
  equalTo,
  forceWebSockets,
  get,
  getDatabase,
  limitToFirst,
  limitToLast,
  onValue,
  orderByChild,
  type Query,
  query,
  ref,
  set,
} from 'firebase/database';
import { firebaseApp, localFirebase } from './firebase';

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

// Else the SDK remembers a failed connection and tries to go on by other means, which the local services lack.
if (localFirebase) forceWebSockets();
const database = getDatabase(firebaseApp);
if (localFirebase) connectDatabaseEmulator(database, localFirebase.hostname, localFirebase.port);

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
    await set(ref(database, path), value);
  },

  async readOnce(path: string | null, asked: DatabaseQuery = {}): Promise<DatabaseSnapshot> {
    return path === null ? NOTHING : read(await get(narrow(ref(database, path), asked)));
  },

  /** Tells what is at a place now and after each change, until the function that it returns is called. */
  listen(
    path: string | null,
    asked: DatabaseQuery,
    onChange: (snapshot: DatabaseSnapshot) => void,
    onFailure: (error: Error) => void,
  ): () => void {
    if (path !== null) {
      return onValue(narrow(ref(database, path), asked), (found) => onChange(read(found)), onFailure);
    }
    const answer = setTimeout(() => onChange(NOTHING));
    return () => clearTimeout(answer);
  },
};

const NOTHING: DatabaseSnapshot = { exists: false, key: null, value: null, children: [] };

function narrow(place: DatabaseReference, asked: DatabaseQuery): Query {
  return query(
    place,
    ...(asked.orderByChild === undefined ? [] : [orderByChild(asked.orderByChild)]),
    ...(asked.equalTo === undefined ? [] : [equalTo(asked.equalTo)]),
    ...(asked.first === undefined ? [] : [limitToFirst(asked.first)]),
    ...(asked.last === undefined ? [] : [limitToLast(asked.last)]),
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
