/*
 * Joins the document store to its two kinds of users. The services read and write plain records
 * through `documents`, which converts them to and from Firestore's format. SDK pages come in
 * through `channels`, where a connection becomes a write or a listen stream. Changes from either
 * side end up in `state`, whose notification passes the changed collections on to the open listen
 * streams.
 */
import type { Documents } from '../core/services';
import type { State } from '../core/state';
import type { Rules } from './accessRules';
import type { DocumentAccess } from './documentAccess';
import { ListenStream } from './documentListening';
import { DocumentStore } from './documentStore';
import { fromFields, toFields } from './documentValues';
import { WriteStream } from './documentWriting';
import { WebChannels } from './webChannel';

interface Options {
  readonly state: State;
  readonly rules: Rules;
  /** The rider to whom an id token belongs. */
  readonly riderOf: (idToken: unknown) => string | null;
  readonly projectId: string;
  readonly now: () => number;
}

/** Cloud Firestore: the services' own access, and the streams for the SDK. */
export function openFirestore({ state, rules, riderOf, projectId, now }: Options) {
  const store = state.add('documents', (change) => new DocumentStore(change));
  // The prefix of a document's full name in the protocol; the store's own paths start after it.
  const root = `projects/${projectId}/databases/(default)/documents/`;
  const access: DocumentAccess = { store, rules, root, time: increasingTimes(now) };
  const listening = new Set<ListenStream>();

  const documents: Documents = {
    get(path) {
      const document = store.get(path);
      return document && fromFields(document.fields);
    },
    list: (collection) => store.list(collection).map(([id, { fields }]) => [id, fromFields(fields)]),
    set: (path, record) => store.put(path, toFields(record), access.time()),
    delete: (path) => store.delete(path),
  };

  state.onChange(() => {
    const changed = store.takeChanges();
    // Other parts of the state can change without any document being touched.
    if (changed.size === 0) return;
    for (const stream of listening) stream.notify(changed);
  });

  const channels = new WebChannels(({ authorization, send }, { pathname }) => {
    // The rider is determined once, when the channel opens, and may be null; the streams pass it
    // to the rules as it is.
    const rider = riderOf(authorization.replace(/^Bearer /, ''));
    if (pathname.includes('/Write/')) return new WriteStream(state, access, rider, send);
    const stream = new ListenStream(access, rider, send);
    listening.add(stream);
    // Without the removal on closing, streams of pages that are gone would be kept and notified
    // forever.
    return { receive: (message) => stream.receive(message as object), close: () => listening.delete(stream) };
  });

  return { documents, channels };
}

function increasingTimes(now: () => number): () => string {
  let last = 0;
  return () => {
    // Counts in microseconds and goes up by at least one per call, even if the clock stands still
    // or is set back. Two calls at millisecond 5 give 5000 and 5001, written as ".005000Z" and
    // ".005001Z".
    last = Math.max(now() * 1000, last + 1);
    const micros = String(last % 1000).padStart(3, '0');
    return new Date(Math.floor(last / 1000)).toISOString().replace('Z', `${micros}Z`);
  };
}
