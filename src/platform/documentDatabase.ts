import type { Firestore, Query, QueryDocumentSnapshot } from 'firebase/firestore';
import { authReady } from './authentication';
import { closeInBackground } from './closeInBackground';
import { afterFirstContent } from './firstContent';
import { lazyLoad, subscribeWhenLoaded } from './lazyLoad';

export interface DatabaseDocument {
  readonly id: string;
  readonly data: Readonly<Record<string, unknown>>;
}

interface DocumentQuery {
  /** Such as "channels/<rider>/messages". */
  readonly collection: string;
  /** Only documents with these values in these fields … */
  readonly equal?: Readonly<Record<string, string | number | boolean>>;
  /** … and with greater values in these. */
  readonly laterThan?: Readonly<Record<string, number>>;
  /** The field that gives the order, greatest value first. */
  readonly newestBy?: string;
  readonly limit?: number;
}

export interface DocumentChanges {
  /** All documents that match now. Unchanged ones are the same objects as the last time. */
  readonly documents: readonly DatabaseDocument[];
  /** What was added, changed or removed since the last time. */
  readonly changes: readonly {
    readonly type: 'added' | 'modified' | 'removed';
    readonly document: DatabaseDocument;
  }[];
}

type Connected = typeof import('firebase/firestore') & { readonly store: Firestore };

/** Loaded on first use: Firestore is half of Firebase's size, and only signed-in riders need it. */
const connect = lazyLoad(async (): Promise<Connected> => {
  await afterFirstContent();
  const [sdk, { firebaseApp, localFirebase }] = await Promise.all([
    import('firebase/firestore'),
    import('./firebase'),
    // Otherwise the first request would be sent without the rider's session.
    authReady(),
  ]);
  const store = sdk.initializeFirestore(firebaseApp, {});
  if (localFirebase) sdk.connectFirestoreEmulator(store, localFirebase.hostname, localFirebase.firestorePort);
  closeInBackground({
    close: () => void sdk.disableNetwork(store),
    open: () => void sdk.enableNetwork(store),
  });
  return { ...sdk, store };
});

export async function fetchDocuments(query: DocumentQuery): Promise<readonly DatabaseDocument[]> {
  const sdk = await connect();
  // Not `getDocs`: without a connection it would return the cached documents as if they were all.
  const snapshot = await sdk.getDocsFromServer(buildQuery(sdk, query));
  return snapshot.docs.map(toDocument);
}

/**
 * Subscribes to a query: `onChange` gets the results now and after each change. Returns the unsubscribe
 * function. Cached documents come first, so the first call may be incomplete.
 */
export function subscribeToDocuments(
  query: DocumentQuery,
  onChange: (changes: DocumentChanges) => void,
  onError: (error: Error) => void,
): () => void {
  // The SDK passes all documents with each change. This cache keeps unchanged ones from being converted
  // again.
  const cache = new Map<string, DatabaseDocument>();
  const subscribe = (sdk: Connected) =>
    sdk.onSnapshot(
      buildQuery(sdk, query),
      (snapshot) => {
        const changes = snapshot.docChanges().map(({ type, doc }) => ({ type, document: toDocument(doc) }));
        for (const { type, document } of changes) {
          if (type === 'removed') cache.delete(document.id);
          else cache.set(document.id, document);
        }
        onChange({
          documents: snapshot.docs.map((doc) => cache.get(doc.id) ?? toDocument(doc)),
          changes,
        });
      },
      onError,
    );
  return subscribeWhenLoaded(connect, subscribe);
}

const toDocument = (snapshot: QueryDocumentSnapshot): DatabaseDocument => ({
  id: snapshot.id,
  data: snapshot.data(),
});

export async function deleteDocument(collection: string, id: string): Promise<void> {
  const { deleteDoc, doc, store } = await connect();
  await deleteDoc(doc(store, collection, id));
}

function buildQuery(
  sdk: Connected,
  { collection, equal = {}, laterThan = {}, newestBy, limit }: DocumentQuery,
): Query {
  return sdk.query(
    sdk.collection(sdk.store, collection),
    ...Object.entries(equal).map(([field, value]) => sdk.where(field, '==', value)),
    ...Object.entries(laterThan).map(([field, value]) => sdk.where(field, '>', value)),
    ...(newestBy === undefined ? [] : [sdk.orderBy(newestBy, 'desc')]),
    ...(limit === undefined ? [] : [sdk.limit(limit)]),
  );
}
