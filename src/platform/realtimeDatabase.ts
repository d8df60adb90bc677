import type { Database, DatabaseReference, DataSnapshot, Query } from 'firebase/database';
import { authReady } from './authentication';
import { closeInBackground } from './closeInBackground';
import { afterFirstContent } from './firstContent';
import { lazyLoad, subscribeWhenLoaded } from './lazyLoad';
import { networkState } from './networkState';

/** The data at a path of the Realtime Database at one moment. */
export interface DatabaseSnapshot {
  readonly exists: boolean;
  /** The last part of the path. */
  readonly key: string | null;
  readonly value: unknown;
  /** The direct children in the requested order, which the keys of `value` don't keep. */
  readonly children: readonly { readonly key: string; readonly value: unknown }[];
}

interface DatabaseQuery {
  readonly orderByChild?: string;
  /** Only children with this value in the field `orderByChild`. */
  readonly equalTo?: string | number | boolean;
  /** Limits the result to the first or last children. */
  readonly first?: number;
  readonly last?: number;
}

type Connected = typeof import('firebase/database') & {
  readonly database: Database;
  readonly reconnect: () => void;
};

/** Loaded on first use and after the first screen, which doesn't need it. */
const connect = lazyLoad(async (): Promise<Connected> => {
  await afterFirstContent();
  const [sdk, { firebaseApp, localFirebase }] = await Promise.all([
    import('firebase/database'),
    import('./firebase'),
    // Otherwise the first request would be sent without the rider's session.
    authReady(),
  ]);
  // Otherwise the SDK would fall back to long polling after a failed connection, which the local services
  // don't support.
  if (localFirebase) sdk.forceWebSockets();
  const database = sdk.getDatabase(firebaseApp);
  if (localFirebase) sdk.connectDatabaseEmulator(database, localFirebase.hostname, localFirebase.port);
  const isClosed = closeInBackground({
    close: () => sdk.goOffline(database),
    open: () => sdk.goOnline(database),
  });
  // After a dead zone the SDK may take a dead connection for an open one, and after a long time offline it waits minutes
  // between retries.
  const reconnect = () => {
    if (isClosed()) return;
    sdk.goOffline(database);
    sdk.goOnline(database);
  };
  // On phones the SDK doesn't notice that the network is back.
  let isLost = false;
  networkState.subscribe((isConnected) => {
    if (isConnected && isLost) reconnect();
    isLost = !isConnected;
  });
  return { ...sdk, database, reconnect };
});

/**
 * The path of a record. `null` if a key is missing or contains characters that would lead to another path.
 * Reading `null` gives an empty snapshot.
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

  async readOnce(path: string | null, query: DatabaseQuery = {}): Promise<DatabaseSnapshot> {
    if (path === null) return EMPTY;
    const sdk = await connect();
    return toSnapshot(await sdk.get(buildQuery(sdk, sdk.ref(sdk.database, path), query)));
  },

  /** Replaces the connection at once. */
  async reconnect(): Promise<void> {
    (await connect()).reconnect();
  },

  /**
   * Subscribes to a path: `onChange` gets the data now and after each change. Returns the unsubscribe
   * function.
   */
  subscribe(
    path: string | null,
    query: DatabaseQuery,
    onChange: (snapshot: DatabaseSnapshot) => void,
    onError: (error: Error) => void,
  ): () => void {
    if (path === null) {
      const timer = setTimeout(() => onChange(EMPTY));
      return () => clearTimeout(timer);
    }
    const subscribe = (sdk: Connected) =>
      sdk.onValue(
        buildQuery(sdk, sdk.ref(sdk.database, path), query),
        (snapshot) => onChange(toSnapshot(snapshot)),
        onError,
      );
    return subscribeWhenLoaded(connect, subscribe);
  },
};

const EMPTY: DatabaseSnapshot = { exists: false, key: null, value: null, children: [] };

function buildQuery(sdk: Connected, reference: DatabaseReference, query: DatabaseQuery): Query {
  return sdk.query(
    reference,
    ...(query.orderByChild === undefined ? [] : [sdk.orderByChild(query.orderByChild)]),
    ...(query.equalTo === undefined ? [] : [sdk.equalTo(query.equalTo)]),
    ...(query.first === undefined ? [] : [sdk.limitToFirst(query.first)]),
    ...(query.last === undefined ? [] : [sdk.limitToLast(query.last)]),
  );
}

function toSnapshot(snapshot: DataSnapshot): DatabaseSnapshot {
  const value: unknown = snapshot.val();
  const children: { key: string; value: unknown }[] = [];
  snapshot.forEach((child) => {
    children.push({ key: child.key, value: (value as Record<string, unknown>)[child.key] });
  });
  return { exists: snapshot.exists(), key: snapshot.key, value, children };
}
